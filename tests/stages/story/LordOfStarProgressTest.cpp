/*
 * Tests the functions that read and change the story progress: stars and claimed rewards as bits
 * for each stage, a reward step for each episode, and the furthest stage as LastId. A stage number
 * holds season, difficulty, episode and stage, so 110203 is season 1, Normal, episode 2, stage 3.
 * Items has an entry for each season and difficulty in order, and asking for a later one fills the
 * gap before it. The tests need neither tables nor a server, as each makes its own data.
 */
#include "protocol/LordOfStarDataExtensions.h"

#include <gtest/gtest.h>

using namespace Messages;
using namespace LordOfStarDataExtensions;
using enum LordOfStarDifficulty;
using LordOfStarStageRewardState::ReceiveState;
using LordOfStarStageRewardState::Star1;
using LordOfStarStageRewardState::Star2;
using LordOfStarStageRewardState::Star3;

TEST(LordOfStarProgress, AsksOfNothingButTheMissingDifficulties) {
    LordOfStarData progress{.Items = {{.Season = 1, .Difficulty = Normal}}};
    EXPECT_EQ(GetStageState(progress, 220101), LordOfStarStageRewardState::None);
    // One entry was there. Season 1 Hard and Master and season 2 Normal and Hard are added, which
    // makes five. The second question below finds them and adds nothing.
    ASSERT_EQ(progress.Items.size(), 5u); // up to season 2, Hard
    EXPECT_EQ(progress.Items.back().Season, 2);
    EXPECT_TRUE(progress.Items.back().Episodes.empty());
    EXPECT_EQ(GetStageState(progress, 220101), LordOfStarStageRewardState::None);
    EXPECT_EQ(progress.Items.size(), 5u);
}

TEST(LordOfStarProgress, KeepsStarsAndClaims) {
    LordOfStarData progress;
    // Refused, as 110100 names stage 0 of an episode and 0 names nothing at all. The season of two
    // thousand million is refused too, since filling the list up to it would take three entries
    // for each season.
    EXPECT_FALSE(SetStageState(progress, 110100, Star1));
    EXPECT_FALSE(SetStageState(progress, 0, Star1));
    EXPECT_FALSE(SetEpisodeRewardStep(progress, {2'000'000'000, Normal, 1}, 1)); // whatever a server says
    // Stars are separate bits: the third without the other two counts as one, and the bit for the
    // claimed reward isn't counted.
    EXPECT_TRUE(SetStageState(progress, 110103, Star3 | ReceiveState));
    EXPECT_EQ(GetStageStarCount(progress, 110103), 1);
    EXPECT_TRUE(GetIsStageClearRewardReceived(progress, 110103));
    for (int stage : {1, 2}) SetStageState(progress, 110100 + stage, Star1 | Star2 | Star3);
    SetStageState(progress, 110104, Star1);
    const LordOfStarEpisodeKey episode{1, Normal, 1};
    // Stages 1 and 2 have three stars each, stages 3 and 4 one each: 3 + 3 + 1 + 1 = 8.
    EXPECT_EQ(GetEpisodeStarCount(progress, episode), 8);
    EXPECT_TRUE(IsEpisodeRewardWaiting(progress, episode));
    SetEpisodeRewardStep(progress, episode, 2);
    EXPECT_FALSE(IsEpisodeRewardWaiting(progress, episode)); // the third one takes nine stars
}

TEST(LordOfStarProgress, ReadsTheShortForm) {
    // The first text has a digit for each episode's reward step. In the second, commas part the
    // episodes and each hexadecimal digit is a stage: 7 is all three stars, C is 8 + 4, so claimed
    // with the third star, and 3 is the first two.
    const LordOfStarSeasonDifficultyData two = DeserializeLordOfStarData(1, Hard, "21", "7,C3");
    ASSERT_EQ(two.Episodes.size(), 2u);
    EXPECT_EQ(two.Episodes[0].RewardStep, 2);
    EXPECT_EQ(two.Episodes[0].Stages, std::vector{Star1 | Star2 | Star3});
    EXPECT_EQ(two.Episodes[1].Stages, (std::vector{Star3 | ReceiveState, Star1 | Star2}));
    // The second text decides how many episodes there are. The first is shorter here, and the
    // episodes it doesn't reach get step 0.
    const LordOfStarSeasonDifficultyData three = DeserializeLordOfStarData(1, Hard, "3", "1,2,4");
    ASSERT_EQ(three.Episodes.size(), 3u);
    EXPECT_EQ(three.Episodes[2].RewardStep, 0);
}

// With four episodes in each difficulty.
TEST(LordOfStarProgress, OpensOneEpisodeAfterTheOther) {
    struct Case {
        int lastId;
        LordOfStarEpisodeKey episode;
        bool isOpen, isCurrent;
    };
    // An episode ends with stage 5, so 110203 keeps episode 2 current while 110205 moves on to 3.
    // After the last episode comes the next difficulty, and 130405 opens season 2. A difficulty
    // that lies behind the player keeps its last episode as the current one, as 120101 shows for
    // Normal 4.
    const Case cases[] = {
        {0, {1, Normal, 1}, true, true},       {0, {1, Normal, 2}, false, false},
        {0, {1, Hard, 1}, false, false},       {110203, {1, Normal, 1}, true, false},
        {110203, {1, Normal, 2}, true, true},  {110203, {1, Normal, 3}, false, false},
        {110205, {1, Normal, 2}, true, false}, {110205, {1, Normal, 3}, true, true},
        {110205, {1, Hard, 1}, false, false},  {110405, {1, Normal, 4}, true, false},
        {110405, {1, Hard, 1}, true, true},    {110405, {1, Master, 1}, false, false},
        {120101, {1, Normal, 3}, true, false}, {120101, {1, Normal, 4}, true, true},
        {130405, {2, Normal, 1}, true, true},  {130405, {2, Normal, 2}, false, false},
        {130405, {2, Hard, 1}, false, false},  {130404, {2, Normal, 1}, false, false},
        {210101, {1, Master, 4}, true, true},
    };
    for (const Case& it : cases) {
        SCOPED_TRACE(std::to_string(it.lastId) + " " + std::to_string(it.episode.StageId(0)));
        const EpisodeState state = GetEpisodeState({.LastId = it.lastId}, it.episode, 4);
        EXPECT_EQ(state.isOpen, it.isOpen);
        EXPECT_EQ(state.isCurrent, it.isCurrent);
    }
}
