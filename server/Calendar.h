#pragma once

#include "engine/core/DateTime.h"

// The days and weeks of the servers' clock.
namespace Calendar {

inline int64_t DayOf(DateTime time) { return time.ticks / TimeSpan::FromDays(1).ticks; } // a number
inline DateTime MondayOf(DateTime time) {                                                // of that week
    const int daysSinceMonday = (static_cast<int>(time.WeekDay()) + 6) % 7;
    return time.Date().AddDays(-daysSinceMonday);
}

} // namespace Calendar
