/*
 * Checks dates, time spans and the clock they are read from. Dates and spans count ticks of 100
 * nanoseconds and are compared mostly as text, through the same type descriptions that format and
 * parse values elsewhere. The clock is global and moves only when told to, so its tests set it by
 * hand and the fixture resets it together with the time zone.
 */
#include "engine/core/DateTime.h"
#include "engine/core/Clock.h"
#include "engine/core/Describe.h"

#include <gtest/gtest.h>

namespace {

std::string Text(DateTime date) { return FormatText(TypeOf<DateTime>(), &date); }
std::string Text(TimeSpan span) { return FormatText(TypeOf<TimeSpan>(), &span); }

TEST(DateTime, ReadsTexts) {
    struct Case {
        const char* text;
        const char* expected;
    };
    // A null expectation means that the text is refused. Seconds may be left out, but an hour
    // needs its minutes. The day 257 would become 1 if it were cut to a byte, so the range must be
    // checked on the full number.
    for (Case c : std::initializer_list<Case>{
             {"2021-03-04 05:00:00", "2021-03-04 05:00:00"},
             {" 2021-03-04 ", "2021-03-04 00:00:00"},
             {"2021/3/4 5:07", "2021-03-04 05:07:00"},
             {"2024-02-29T23:59:59.1234567", "2024-02-29 23:59:59.1234567"},
             {"2023-02-29", nullptr},
             {"2023-13-01", nullptr},
             {"2023-01-01 24:00", nullptr},
             {"2023-01-01 12", nullptr},
             {"2023-01-01 12:00 x", nullptr},
             {"2023-01", nullptr},
             {"99999999999-01-01", nullptr},
             {"-1-01-01", nullptr},
             {"2024-1-257", nullptr},
             {"", nullptr},
         }) {
        auto date = DateTime::Parse(c.text);
        EXPECT_EQ(date ? Text(*date) : "none", c.expected ? c.expected : "none") << c.text;
    }
}

TEST(DateTime, KnowsTheCalendar) {
    EXPECT_EQ(DateTime(1970, 1, 1).ticks, 621'355'968'000'000'000);
    // The largest date is the last tick before the year 10000: one second has 10,000,000 ticks, so
    // 9,999,999 more still fit.
    EXPECT_EQ(DateTime(9999, 12, 31, 23, 59, 59) + TimeSpan{9'999'999}, DateTime(DateTime::MaxTicks));
    EXPECT_EQ(DateTime(2024, 5, 1).WeekDay(), DayOfWeek::Wednesday);
    EXPECT_EQ(Text(DateTime(2024, 5, 1, 13, 4, 9).Date()), "2024-05-01 00:00:00");
    // A day that the target month lacks becomes its last day: January 31 gives February 29 in
    // 2024, and February 28 in 2023 below.
    EXPECT_EQ(Text(DateTime(2024, 1, 31, 8).AddMonths(1)), "2024-02-29 08:00:00");
    EXPECT_EQ(Text(DateTime(2024, 1, 31).AddMonths(-11)), "2023-02-28 00:00:00");
    EXPECT_EQ(Text(DateTime(2024, 2, 28).AddDays(1.5)), "2024-02-29 12:00:00");
    // The constructor throws where Parse returns nothing.
    EXPECT_THROW(DateTime(2023, 2, 29), std::out_of_range);
}

// Results outside the range stop at its nearest end instead of wrapping around. INT64_MIN is the
// hard case for subtraction, since its negation doesn't fit into 64 bits.
TEST(DateTime, StaysInItsRange) {
    EXPECT_EQ(DateTime(-5).ticks, 0);
    EXPECT_EQ((DateTime(2024, 1, 1) - TimeSpan{INT64_MIN}).ticks, DateTime::MaxTicks);
    EXPECT_EQ(DateTime(2024, 1, 1).AddDays(-1e300).ticks, 0);
    EXPECT_EQ(DateTime(2024, 1, 1).AddMonths(INT32_MAX).ticks, DateTime::MaxTicks);
    EXPECT_EQ(DateTime(2024, 1, 1).AddMonths(INT32_MIN).ticks, 0);
    EXPECT_EQ((TimeSpan{INT64_MAX} + TimeSpan{1}).ticks, INT64_MAX);
}

TEST(TimeSpan, HasPartsWithTheSignOfTheWhole) {
    // 25.5 hours back are -1 day, -1 hour and -30 minutes; the parts add up to the whole.
    TimeSpan span = TimeSpan::FromHours(-25.5);
    EXPECT_EQ(span.Days(), -1);
    EXPECT_EQ(span.Hours(), -1);
    EXPECT_EQ(span.Minutes(), -30);
    EXPECT_EQ(span.TotalHours(), -25.5);
    // 12.6 milliseconds are rounded, not cut.
    EXPECT_EQ(TimeSpan::FromSeconds(0.0126).Milliseconds(), 13);
}

TEST(TimeSpan, IsReadAsItIsWritten) {
    for (const char* text : {"00:00:05", "-1.12:30:00", "10.00:00:00.2500000"}) {
        TimeSpan span;
        ASSERT_TRUE(ParseText(TypeOf<TimeSpan>(), text, &span)) << text;
        EXPECT_EQ(Text(span), text);
    }
    TimeSpan span;
    // A bare number is refused, and hours end at 23 because days have their own place before the
    // dot. 99999999 days would be about 8.6e19 ticks, more than 64 bits hold.
    for (const char* text : {"", "5", "1.5", "99999999.00:00:00", "25:00:00", "1:00x"})
        EXPECT_FALSE(ParseText(TypeOf<TimeSpan>(), text, &span)) << text;
}

class ClockTest : public testing::Test {
protected:
    void TearDown() override {
        Clock::Reset();
        unsetenv("TZ");
        // The C library takes notice of a changed TZ only through this call.
        tzset();
    }
};

TEST_F(ClockTest, AdvancesOnceAFrame) {
    Clock::Advance(0.5);
    Clock::SetTimeScale(0);
    Clock::Advance(2);
    // The second frame lasts 2 seconds at scale 0: scaled time stays at 0.5 while real time goes
    // on to 2.5.
    EXPECT_EQ(Clock::DeltaTime(), 0);
    EXPECT_EQ(Clock::UnscaledDeltaTime(), 2);
    EXPECT_EQ(Clock::Time(), 0.5);
    EXPECT_EQ(Clock::RealTime(), 2.5);
    EXPECT_EQ(Clock::FrameCount(), 2);
    // Time in the background counts for Uptime alone: 2.5 + 3 = 5.5.
    Clock::PassInBackground(3);
    EXPECT_EQ(Clock::RealTime(), 2.5);
    EXPECT_EQ(Clock::Uptime(), 5.5);
}

TEST_F(ClockTest, GivesTheDateOfTheDevice) {
    setenv("TZ", "Asia/Bangkok", 1);
    tzset();
    // The date is set in UTC. Bangkok is 7 hours ahead, so 20:00 there is 03:00 on the next day.
    Clock::SetDate(DateTime(2024, 5, 1, 20).ticks);
    Clock::Advance(1.5);
    EXPECT_EQ(Text(DateTime::UtcNow()), "2024-05-01 20:00:01.5");
    EXPECT_EQ(Text(DateTime::Now()), "2024-05-02 03:00:01.5");
    Clock::Reset();
    // After a reset the date comes from the machine again, so only a wide range can be expected.
    EXPECT_GT(DateTime::UtcNow(), DateTime(2025, 1, 1));
    EXPECT_LT(DateTime::UtcNow(), DateTime(2200, 1, 1));
}

} // namespace
