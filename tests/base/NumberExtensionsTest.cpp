#include "client/base/NumberExtensions.h"

#include <gtest/gtest.h>

TEST(NumberExtensions, TurnsTheShorterWay) {
    struct Case {
        float from, to, nearest;
    };
    for (Case c : {Case{10, 350, -10}, {350, 10, 370}, {10, 100, 100}, {0, 180, -180}, {180, 0, 360}})
        EXPECT_EQ(NumberExtensions::closestRot(c.from, c.to), c.nearest) << c.from << " to " << c.to;
}
