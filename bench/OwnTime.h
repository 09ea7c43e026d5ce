#pragma once

#include <ctime>

inline double SecondsOf(clockid_t clock) {
    timespec time;
    clock_gettime(clock, &time);
    return time.tv_sec + time.tv_nsec * 1e-9;
}

// The processor time that the calling thread has taken, in seconds: what others do and what it waits for don't count.
inline double OwnTime() { return SecondsOf(CLOCK_THREAD_CPUTIME_ID); }
