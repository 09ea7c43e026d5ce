#pragma once

#include <cstdint>

// The clocks of the current frame. They advance once, at its start; tests advance them by a fixed step. Every clock
// that the client reads comes from here, the date as well.
namespace Clock {

float DeltaTime();         // of the frame, scaled
float UnscaledDeltaTime(); // the real time since the last frame, never shortened
double Time();             // the sum of the scaled frame times
double RealTime();         // since the start of the application, without the time in the background
double Uptime();           // with it; unlike the date, nobody can set it
inline int64_t FrameCount();
float FixedDeltaTime(); // the length of a fixed step

float TimeScale(); // 0 stops scaled waits, tweens, delayed calls, animators and the pitch of music
void SetTimeScale(float scale);

// The date in 100-nanosecond ticks since 0001-01-01, in the zone of the device and in UTC.
int64_t NowTicks();
int64_t UtcNowTicks();
int64_t ToLocalTicks(int64_t utcTicks); // a date in UTC as the zone of the device shows it

// Called by the engine once a frame.
void Advance(double seconds);
void PassInBackground(double seconds);
// Lets the date follow the frames instead of the system's clock, from the given UTC ticks on.
void SetDate(int64_t utcTicks);
void Reset();

namespace Written { // by Advance; inline because every wait of every task reads it
inline constinit int64_t frameCount = 0;
}
inline int64_t FrameCount() { return Written::frameCount; }

} // namespace Clock
