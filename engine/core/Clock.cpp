/*
 * Holds the times of the frame in one file-local state. Advance adds a frame's seconds to it, so
 * the frame times that the getters return stay put until the next call. The UTC date is different:
 * it is read from the system's clock on each call until SetDate stores one, which Advance then
 * moves along until Reset drops it.
 */
#include "engine/core/Clock.h"

#include "engine/core/DateTime.h"

#include <ctime>

namespace Clock {

namespace {

struct State {
    float deltaTime = 0, unscaledDeltaTime = 0;
    double time = 0, realTime = 0, backgroundTime = 0;
    float timeScale = 1;
    std::optional<int64_t> date; // when it follows the frames
};
State state;

constexpr int64_t UnixEpochTicks = 621'355'968'000'000'000;

} // namespace

float DeltaTime() { return state.deltaTime; }
float UnscaledDeltaTime() { return state.unscaledDeltaTime; }
double Time() { return state.time; }
double RealTime() { return state.realTime; }
double Uptime() { return state.realTime + state.backgroundTime; }
float FixedDeltaTime() { return 0.02f; }

float TimeScale() { return state.timeScale; }
void SetTimeScale(float scale) { state.timeScale = scale; }

int64_t UtcNowTicks() {
    if (state.date) return *state.date;
    auto now = std::chrono::system_clock::now().time_since_epoch();
    return UnixEpochTicks + std::chrono::duration_cast<std::chrono::nanoseconds>(now).count() / 100;
}

int64_t NowTicks() { return ToLocalTicks(UtcNowTicks()); }

int64_t ToLocalTicks(int64_t utcTicks) {
    std::time_t seconds = (utcTicks - UnixEpochTicks) / TimeSpan::TicksPerSecond;
    std::tm local;
    // Without a local time there is no offset to add, so the date stays in UTC.
    if (!localtime_r(&seconds, &local)) return utcTicks;
    return utcTicks + local.tm_gmtoff * TimeSpan::TicksPerSecond;
}

void Advance(double seconds) {
    state.unscaledDeltaTime = static_cast<float>(seconds);
    state.deltaTime = static_cast<float>(seconds * state.timeScale);
    state.realTime += seconds;
    state.time += seconds * state.timeScale;
    ++Written::frameCount;
    // Takes the unscaled seconds, so the date goes on at a time scale of 0; 0.02 seconds add
    // 200,000 ticks.
    if (state.date) *state.date += std::llround(seconds * TimeSpan::TicksPerSecond);
}

void PassInBackground(double seconds) { state.backgroundTime += seconds; }

void SetDate(int64_t utcTicks) { state.date = utcTicks; }
void Reset() {
    state = {};
    Written::frameCount = 0;
}

} // namespace Clock
