#pragma once

#include <ctime>

// The processor time that the calling thread has taken, in seconds: what others do and what it waits for don't count.
inline double OwnTime() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return time.tv_sec + time.tv_nsec * 1e-9;
}
