/*
 * Tests a list of numbers that is shuffled once and then handed out one by one, each number once
 * per round. The expected orders are written out, because clients with the same seed have to draw
 * the same numbers. SeededRandom is checked on its own as well.
 */
#include "client/base/UniqueRandom.h"
#include "client/base/ListExtension.h"

#include <gtest/gtest.h>

static std::vector<int> Draw(UniqueRandom& random, int count) {
    std::vector<int> drawn;
    for (int i = 0; i < count; ++i) drawn.push_back(random.Get());
    return drawn;
}

// The order that every other client of a room has.
TEST(UniqueRandom, FollowsTheSeed) {
    struct Case {
        int min, max, seed;
        std::vector<int> order;
    };
    // The upper end is left out: 5 to 9 gives the four numbers 5 to 8. The seeds 0, INT32_MAX and
    // INT32_MIN share one order.
    const Case cases[] = {
        {0, 10, 1, {2, 8, 4, 0, 5, 6, 3, 9, 1, 7}},
        {0, 10, 2000000000, {4, 9, 7, 2, 3, 5, 1, 6, 8, 0}}, // wraps around while it is seeded
        {0, 10, 0, {7, 8, 1, 5, 2, 3, 9, 0, 6, 4}},
        {0, 10, INT32_MAX, {7, 8, 1, 5, 2, 3, 9, 0, 6, 4}},
        {0, 10, INT32_MIN, {7, 8, 1, 5, 2, 3, 9, 0, 6, 4}},
        {5, 9, 7, {5, 8, 7, 6}},
    };
    for (const Case& c : cases) {
        UniqueRandom random(c.min, c.max, c.seed);
        EXPECT_EQ(Draw(random, random.GetRandomListCount()), c.order) << c.seed;
        EXPECT_EQ(random.Get(), c.order[0]) << "it begins again";
    }
}

TEST(UniqueRandom, ShufflesThePresentOrderAgain) {
    UniqueRandom random(0, 10, 1);
    Draw(random, 9);
    // The end is announced after nine of ten, while the last number is still to come.
    EXPECT_TRUE(random.IsEnd());
    // The same seed gives another order this time, since it starts from the shuffled list and not
    // from the sorted one.
    random.ResetShuffle(1);
    EXPECT_EQ(Draw(random, 10), (std::vector{4, 1, 5, 2, 6, 3, 0, 7, 8, 9}));
}

TEST(UniqueRandom, WithoutNumbersGivesZero) {
    UniqueRandom random(3, 3, 1);
    // An empty range gives 0 each time and never reaches an end.
    EXPECT_EQ(Draw(random, 2), (std::vector{0, 0}));
    EXPECT_FALSE(random.IsEnd());
}

TEST(UniqueRandom, WithoutSeedStillHandsOutEachNumberOnce) {
    UniqueRandom random(0, 50);
    std::vector<int> drawn = Draw(random, 50);
    EXPECT_FALSE(std::is_sorted(drawn.begin(), drawn.end()));
    std::sort(drawn.begin(), drawn.end());
    for (int i = 0; i < 50; ++i) EXPECT_EQ(drawn[i], i);
}

TEST(SeededRandom, DrawsTheKnownNumbers) {
    SeededRandom random(1);
    for (int expected : {24, 11, 46, 77, 65}) EXPECT_EQ(random.Next(0, 100), expected);
    EXPECT_THROW(random.Next(1, 0), std::invalid_argument);
}
