#pragma once

#include <cstdint>

// How long the machine has been on. Unlike the date nobody can set it, and unlike the steady clock it goes on while the
// machine sleeps. From any thread.
namespace MachineClock {

int64_t Ticks();               // of 100 nanoseconds
void LetSleep(double seconds); // for tests: as if the machine had

} // namespace MachineClock
