/*
 * Hands rows of day states to AttendanceStart, with one test for days that can be taken and one
 * for days ahead, and compares the index it returns.
 */
#include "client/events/attendance/AttendanceStart.h"

#include "protocol/Enums.h"

#include <gtest/gtest.h>

TEST(AttendanceStart, IsWhereSomethingCanBeTakenOrTheLastDayBeforeThoseAhead) {
    using enum EventItemState;
    struct Case {
        std::vector<EventItemState> Days;
        int Start;
    };
    // A Cleared day wins, here at 2. Otherwise it is the day before the first NotCleared one: 2 -
    // 1 = 1, but not below 0. With nothing ahead it is the last day.
    for (const Case& c : {Case{{}, 0}, Case{{RewardReceived, RewardReceived, Cleared, NotCleared}, 2},
                          Case{{RewardReceived, RewardReceived, NotCleared, NotCleared}, 1},
                          Case{{NotCleared, NotCleared}, 0}, Case{{RewardReceived, RewardReceived}, 1}}) {
        auto isIn = [](EventItemState state) { return [state](EventItemState day) { return day == state; }; };
        EXPECT_EQ(AttendanceStart(c.Days, isIn(Cleared), isIn(NotCleared)), c.Start) << testing::PrintToString(c.Days);
    }
}
