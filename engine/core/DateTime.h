#pragma once

#include "engine/core/TypeInfo.h"

#include <compare>
#include <cstdint>
#include <optional>
#include <string_view>

// A length of time in 100-nanosecond ticks. Sums without room stop at the longest length.
struct TimeSpan {
    int64_t ticks = 0;

    static constexpr int64_t TicksPerSecond = 10'000'000;
    static TimeSpan FromSeconds(double seconds); // to the nearest millisecond
    static TimeSpan FromMinutes(double minutes) { return FromSeconds(minutes * 60); }
    static TimeSpan FromHours(double hours) { return FromSeconds(hours * 3600); }
    static TimeSpan FromDays(double days) { return FromSeconds(days * 86400); }

    // The parts: 25 hours are 1 day and 1 hour. All have the sign of the whole.
    int Days() const;
    int Hours() const;
    int Minutes() const;
    int Seconds() const;
    int Milliseconds() const;
    double TotalDays() const { return ticks / 864e9; }
    double TotalHours() const { return ticks / 36e9; }
    double TotalMinutes() const { return ticks / 6e8; }
    double TotalSeconds() const { return ticks / 1e7; }

    friend constexpr auto operator<=>(const TimeSpan&, const TimeSpan&) = default;
    friend constexpr TimeSpan operator+(TimeSpan a, TimeSpan b) {
        int64_t sum = 0;
        return __builtin_add_overflow(a.ticks, b.ticks, &sum) ? Longest(a) : TimeSpan{sum};
    }
    friend constexpr TimeSpan operator-(TimeSpan a, TimeSpan b) {
        int64_t difference = 0;
        return __builtin_sub_overflow(a.ticks, b.ticks, &difference) ? Longest(a) : TimeSpan{difference};
    }

private:
    static constexpr TimeSpan Longest(TimeSpan sign) { return {sign.ticks < 0 ? INT64_MIN : INT64_MAX}; }
};

enum class DayOfWeek { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

// A point in time: 100-nanosecond ticks since 0001-01-01 00:00, without a zone. Results beyond the first or the last
// valid date are clamped.
struct DateTime {
    int64_t ticks = 0;

    static constexpr int64_t MaxTicks = 3'155'378'975'999'999'999;
    constexpr DateTime() = default;
    constexpr explicit DateTime(int64_t ticks) : ticks(ticks < 0 ? 0 : ticks > MaxTicks ? MaxTicks : ticks) {}
    // An error when there is no such day.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

    static DateTime Now(); // of the device's zone
    static DateTime UtcNow();
    // Reads "2024-05-01", "2024-05-01 13:30", "2024/5/1 13:30:15.25" and the like.
    static std::optional<DateTime> Parse(std::string_view text);

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const;
    int Minute() const;
    int Second() const;
    int Millisecond() const;
    DayOfWeek WeekDay() const;
    DateTime Date() const { return *this - TimeOfDay(); } // its midnight
    TimeSpan TimeOfDay() const { return {ticks % (86400 * TimeSpan::TicksPerSecond)}; }
    DateTime ToLocalTime() const; // of a date in UTC: the same moment in the device's zone
    DateTime AddDays(double days) const { return *this + TimeSpan::FromDays(days); }
    DateTime AddHours(double hours) const { return *this + TimeSpan::FromHours(hours); }
    DateTime AddMinutes(double minutes) const { return *this + TimeSpan::FromMinutes(minutes); }
    DateTime AddSeconds(double seconds) const { return *this + TimeSpan::FromSeconds(seconds); }
    DateTime AddMonths(int months) const;

    friend constexpr auto operator<=>(const DateTime&, const DateTime&) = default;
    friend constexpr DateTime operator+(DateTime date, TimeSpan span) {
        return DateTime((TimeSpan{date.ticks} + span).ticks);
    }
    friend constexpr DateTime operator-(DateTime date, TimeSpan span) {
        return DateTime((TimeSpan{date.ticks} - span).ticks);
    }
    friend constexpr TimeSpan operator-(DateTime a, DateTime b) { return {a.ticks - b.ticks}; }
};

template <> const TypeInfo& TypeOf<TimeSpan>(); // 1.12:30:00, the days and the fraction of the second only where needed
template <> const TypeInfo& TypeOf<DateTime>(); // 2024-05-01 13:30:15
