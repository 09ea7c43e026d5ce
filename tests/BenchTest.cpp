/*
 * Feeds Presses early and late arrivals: -0.012 wins by its distance from zero, while -0.5 spans a
 * pause and drops out.
 */
#include "bench/Values.h"

#include <gtest/gtest.h>

TEST(Bench, TheWorstPressIsTheFarthestOfThoseThatNoPauseHasMet) {
    Presses presses;
    for (double late : {-0.002, -0.012, 0.004}) {
        presses.Send();
        presses.Arrive(late);
    }
    presses.Send();
    presses.SetSongStopped(true);
    presses.SetSongStopped(false);
    presses.Arrive(-0.5);
    EXPECT_EQ(presses.Worst(), -0.012);
}
