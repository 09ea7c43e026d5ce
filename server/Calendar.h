#pragma once

#include "protocol/Enums.h"

// The days, weeks and months of the servers' clock.
namespace Calendar {

inline int64_t DayOf(DateTime time) { return time.ticks / TimeSpan::FromDays(1).ticks; } // a number
inline DateTime MondayOf(DateTime time) {                                                // of that week
    const int daysSinceMonday = (static_cast<int>(time.WeekDay()) + 6) % 7;
    return time.Date().AddDays(-daysSinceMonday);
}

// Since when purchases count towards a limit; always the same day where it never begins anew.
inline DateTime BeginOf(SharedDefine_Store::StoreProductLimitType limit, DateTime now) {
    using enum SharedDefine_Store::StoreProductLimitType;
    switch (limit) {
    case Day: return now.Date();
    case Week: return MondayOf(now);
    case Month: return now.Date().AddDays(1 - now.Day());
    default: return {};
    }
}

// Of what outlasts a restart, before which the machine's date may have been set back. A time that lies further ahead
// than it ever can would keep the player waiting. To be called when he signs in or comes there: a refusal undoes it.
inline void SetBack(int64_t& time, DateTime latest) { time = std::min(time, latest.ticks); }
inline void SetBack(DateTime& time, DateTime latest) { time = std::min(time, latest); }

} // namespace Calendar
