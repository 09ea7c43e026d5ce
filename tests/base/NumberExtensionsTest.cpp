/*
 * Tests turning by the shorter way and sums that stop at the limits of their type.
 */
#include "client/base/NumberExtensions.h"

#include <gtest/gtest.h>

TEST(NumberExtensions, TurnsTheShorterWay) {
    struct Case {
        float from, to, nearest;
    };
    // The target is moved by whole turns, as in 350 - 360 = -10. A half turn from 0 goes down to
    // -180.
    for (Case c : {Case{10, 350, -10}, {350, 10, 370}, {10, 100, 100}, {0, 180, -180}, {180, 0, 360}})
        EXPECT_EQ(NumberExtensions::closestRot(c.from, c.to), c.nearest) << c.from << " to " << c.to;
}

TEST(NumberExtensions, AddsWhatHasNoRoom) {
    using namespace NumberExtensions;
    EXPECT_EQ(Sum(2, -5), -3);
    EXPECT_EQ(Sum(INT32_MAX, 1), INT32_MAX);
    EXPECT_EQ(Sum<int64_t>(INT64_MIN, -1), INT64_MIN);
    EXPECT_EQ(Difference(2, 5), -3);
    // The true result is 2147483648, one more than fits.
    EXPECT_EQ(Difference(0, INT32_MIN), INT32_MAX);
    EXPECT_EQ(Difference(-2, INT32_MAX), INT32_MIN);
}
