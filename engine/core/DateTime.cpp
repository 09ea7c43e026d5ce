/*
 * Converts between ticks and calendar dates by way of std::chrono, and reads dates and lengths of
 * time from text. Reader takes a text apart from the front; FromCalendar and FromClock check the
 * numbers and give nothing when they are out of range, which the parsers pass on as a failure and
 * the constructor of DateTime turns into an exception. The two TypeOf functions at the end tie
 * parsing and formatting to the described types.
 */
#include "engine/core/DateTime.h"

#include "engine/core/Clock.h"
#include "engine/core/Describe.h"
#include "engine/core/Format.h"

#include <charconv>

namespace {

constexpr int64_t TicksPerMillisecond = TimeSpan::TicksPerSecond / 1000;
constexpr int64_t TicksPerDay = 86400 * TimeSpan::TicksPerSecond;
// Day 0 of the ticks; dates are counted in whole days from here in both directions.
constexpr std::chrono::sys_days FirstDay = std::chrono::year(1) / 1 / 1;

std::chrono::year_month_day Calendar(DateTime date) { return FirstDay + std::chrono::days(date.ticks / TicksPerDay); }

std::optional<DateTime> FromCalendar(int year, int month, int day) {
    // The calendar's own types would cut off what is too large for them.
    if (year < 1 || year > 9999 || month < 1 || month > 12 || day < 1 || day > 31) return std::nullopt;
    std::chrono::year_month_day date{std::chrono::year(year), std::chrono::month(month), std::chrono::day(day)};
    // The range check above lets a 31st of April or a 29th of February through in any year; this
    // one knows the lengths of the months and the leap years.
    if (!date.ok()) return std::nullopt;
    return DateTime((std::chrono::sys_days(date) - FirstDay).count() * TicksPerDay);
}

std::optional<TimeSpan> FromClock(int hour, int minute, int second) {
    // The last valid time is 23:59:59; neither 24:00 nor a leap second is accepted.
    if (hour < 0 || hour > 23 || minute < 0 || minute > 59 || second < 0 || second > 59) return std::nullopt;
    return TimeSpan{(hour * 3600 + minute * 60 + second) * TimeSpan::TicksPerSecond};
}

// Takes numbers and the marks between them off the front of a text.
struct Reader {
    std::string_view text;

    bool Skip(char mark) {
        if (!text.starts_with(mark)) return false;
        text.remove_prefix(1);
        return true;
    }
    bool Number(int& number) {
        // std::from_chars would read a minus sign as part of the number, and "2024--5" would then
        // give a month of -5.
        if (text.starts_with('-')) return false;
        auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
        text.remove_prefix(end - text.data());
        return error == std::errc();
    }
    // 13:30, 13:30:15 or 13:30:15.25
    std::optional<TimeSpan> Time() {
        int hour = 0, minute = 0, second = 0;
        // Seconds may be missing, but a second colon demands them: "13:30" is read, "13:30:" is
        // not.
        if (!Number(hour) || !Skip(':') || !Number(minute) || (Skip(':') && !Number(second))) return std::nullopt;
        std::optional<TimeSpan> time = FromClock(hour, minute, second);
        if (!time || !Skip('.')) return time;
        size_t digits = std::min(text.find_first_not_of("0123456789"), text.size());
        int64_t unit = TimeSpan::TicksPerSecond;
        // Each digit is worth a tenth of the one before: ".25" adds 2 * 1,000,000 + 5 * 100,000 =
        // 2,500,000 ticks. From the eighth digit on the unit is 0, so further digits are consumed
        // but add nothing.
        for (char digit : text.substr(0, digits)) time->ticks += (digit - '0') * (unit /= 10);
        text.remove_prefix(digits);
        return time;
    }
};

bool ParseTimeSpan(std::string_view text, void* value) {
    Reader reader{text};
    bool isNegative = reader.Skip('-');
    // The first number may be days or hours, which only the mark after it tells. For "12:30:00" no
    // point follows the 12, so reading starts again from this copy.
    Reader withoutDays = reader;
    int days = 0;
    if (!reader.Number(days) || !reader.Skip('.')) {
        reader = withoutDays;
        days = 0;
    }
    std::optional<TimeSpan> time = reader.Time();
    // Text left over makes the whole input invalid. The limit on the days keeps the multiplication
    // below from overflowing; the sum with the time stops at the longest length by itself.
    if (!time || !reader.text.empty() || days > INT64_MAX / TicksPerDay) return false;
    TimeSpan span = *time + TimeSpan{days * TicksPerDay};
    *static_cast<TimeSpan*>(value) = isNegative ? TimeSpan() - span : span;
    return true;
}

bool ParseDateTime(std::string_view text, void* value) {
    std::optional<DateTime> date = DateTime::Parse(text);
    if (date) *static_cast<DateTime*>(value) = *date;
    return date.has_value();
}

} // namespace

TimeSpan TimeSpan::FromSeconds(double seconds) {
    double milliseconds = std::round(seconds * 1000);
    constexpr double Limit = static_cast<double>(INT64_MAX / TicksPerMillisecond);
    // Converting a double that int64_t can't hold is undefined, so NaN becomes an empty length and
    // anything too large, infinity included, the longest one before the cast. 1.2346 seconds pass
    // both tests and become 1235 milliseconds, or 12,350,000 ticks.
    if (std::isnan(milliseconds)) return {};
    if (std::abs(milliseconds) >= Limit) return Longest({seconds < 0 ? -1 : 1});
    return {static_cast<int64_t>(milliseconds) * TicksPerMillisecond};
}

int TimeSpan::Days() const { return static_cast<int>(ticks / TicksPerDay); }
int TimeSpan::Hours() const { return static_cast<int>(ticks / (3600 * TicksPerSecond) % 24); }
int TimeSpan::Minutes() const { return static_cast<int>(ticks / (60 * TicksPerSecond) % 60); }
int TimeSpan::Seconds() const { return static_cast<int>(ticks / TicksPerSecond % 60); }
int TimeSpan::Milliseconds() const { return static_cast<int>(ticks / TicksPerMillisecond % 1000); }

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second) {
    std::optional<DateTime> date = FromCalendar(year, month, day);
    std::optional<TimeSpan> time = FromClock(hour, minute, second);
    if (!date || !time)
        throw std::out_of_range(Format("there is no {0}-{1}-{2} {3}:{4}:{5}", year, month, day, hour, minute, second));
    *this = *date + *time;
}

DateTime DateTime::Now() { return DateTime(Clock::NowTicks()); }
DateTime DateTime::UtcNow() { return DateTime(Clock::UtcNowTicks()); }
DateTime DateTime::ToLocalTime() const { return DateTime(Clock::ToLocalTicks(ticks)); }

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    while (text.starts_with(' ')) text.remove_prefix(1);
    while (text.ends_with(' ')) text.remove_suffix(1);
    Reader reader{text};
    int year = 0, month = 0, day = 0;
    // Either mark is accepted in each place, so "2024-5/1" is read too.
    auto skipMark = [&] { return reader.Skip('-') || reader.Skip('/'); };
    if (!reader.Number(year) || !skipMark() || !reader.Number(month) || !skipMark() || !reader.Number(day))
        return std::nullopt;
    std::optional<DateTime> date = FromCalendar(year, month, day);
    // A date without a time is complete and means its midnight.
    if (!date || reader.text.empty()) return date;
    if (!reader.Skip('T') && !reader.Skip(' ')) return std::nullopt;
    while (reader.Skip(' ')) continue;
    std::optional<TimeSpan> time = reader.Time();
    if (!time || !reader.text.empty()) return std::nullopt;
    return *date + *time;
}

int DateTime::Year() const { return static_cast<int>(Calendar(*this).year()); }
int DateTime::Month() const { return static_cast<int>(static_cast<unsigned>(Calendar(*this).month())); }
int DateTime::Day() const { return static_cast<int>(static_cast<unsigned>(Calendar(*this).day())); }
int DateTime::Hour() const { return TimeOfDay().Hours(); }
int DateTime::Minute() const { return TimeOfDay().Minutes(); }
int DateTime::Second() const { return TimeOfDay().Seconds(); }
int DateTime::Millisecond() const { return TimeOfDay().Milliseconds(); }
// Day 0 gives (0 + 1) % 7 = 1, which is Monday in an enumeration that starts with Sunday.
DayOfWeek DateTime::WeekDay() const { return DayOfWeek((ticks / TicksPerDay + 1) % 7); } // the first was a Monday

DateTime DateTime::AddMonths(int months) const {
    // Counts months from January of year 0, in 64 bits so that no argument overflows the sum. May
    // 2024 less 5 months is 24,292 - 5 = 24,287, which is year 2023 and rest 11, December. Counts
    // below 12 lie before year 1.
    int64_t month = int64_t(Year()) * 12 + Month() - 1 + months;
    if (month < 12) return DateTime(0);
    if (month >= 10000 * 12) return DateTime(MaxTicks);
    int year = static_cast<int>(month / 12);
    std::optional<DateTime> date;
    // Goes back a day at a time until the month has it: 31 January 2024 plus one month tries 31
    // and 30, then settles on 29 February. It ends by the 28th, which each month has.
    for (int day = Day(); !date; --day) date = FromCalendar(year, int(month % 12) + 1, day); // June has no 31st
    return *date + TimeOfDay();
}

template <> const TypeInfo& TypeOf<TimeSpan>() {
    static const TypeInfo type = Describing::MakeValueType<TimeSpan>("TimeSpan", ParseTimeSpan, [](const void* value) {
        return FormatValue(*static_cast<const TimeSpan*>(value)).ToString("c");
    });
    return type;
}

template <> const TypeInfo& TypeOf<DateTime>() {
    static const TypeInfo type = Describing::MakeValueType<DateTime>("DateTime", ParseDateTime, [](const void* value) {
        return FormatValue(*static_cast<const DateTime*>(value)).ToString("yyyy-MM-dd HH:mm:ss.FFFFFFF");
    });
    return type;
}
