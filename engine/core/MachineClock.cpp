/*
 * Turns CLOCK_BOOTTIME into ticks of 100 nanoseconds and adds one shared atomic offset, which
 * LetSleep raises and no call resets.
 */
#include "engine/core/MachineClock.h"

#include "engine/core/DateTime.h"

#include <atomic>
#include <ctime>

static std::atomic<int64_t> asleep = 0; // as tests have said

int64_t MachineClock::Ticks() {
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    return time.tv_sec * TimeSpan::TicksPerSecond + time.tv_nsec / 100 + asleep;
}

void MachineClock::LetSleep(double seconds) { asleep += TimeSpan::FromSeconds(seconds).ticks; }
