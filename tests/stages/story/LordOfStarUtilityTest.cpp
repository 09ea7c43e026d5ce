/*
 * Tests the client's rules on top of the story progress: which episode to offer next, which stage
 * to select in it, and when a waiting reward is worth a notice. The fixture loads a small stage
 * table, and the tests write stars and LastId straight into the player's data, where
 * LordOfStarUtility finds them.
 */
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

using namespace LordOfStarDataExtensions;
using enum LordOfStarDifficulty;
using LordOfStarStageRewardState::ReceiveState;
using LordOfStarStageRewardState::Star1;
using LordOfStarStageRewardState::Star2;
using LordOfStarStageRewardState::Star3;

// Two seasons with two episodes in each difficulty.
class LordOfStarRules : public testing::Test {
protected:
    void SetUp() override {
        // The row of commas stands where a table names the types of its columns. The data rows
        // follow it, so it can't be left out.
        std::string rows = "Index,Season,Difficulty,Episode,Stage\n,,,,";
        for (int season : {1, 2})
            for (LordOfStarDifficulty difficulty : {Normal, Hard, Master})
                for (int episode : {1, 2})
                    for (int stage = 1; stage <= LastStage; ++stage)
                        rows += Format("\n{0},{1},{2},{3},{4}",
                                       LordOfStarEpisodeKey{season, difficulty, episode}.StageId(stage), season,
                                       EnumName(difficulty), episode, stage);
        LoadTable("LordOfStar.csv", rows);
    }
    // A reference and not a copy: assigning to it replaces the progress of the player that the
    // client's code sees.
    Messages::LordOfStarData& progress = NetDataManager::PlayerData().LordOfStarData;
};

TEST_F(LordOfStarRules, LeadOnWhereThePlayerStopped) {
    struct Case {
        int lastId;
        LordOfStarEpisodeKey next;
    };
    // With two episodes each, 110205 ends Normal and leads to Hard, and 130205 ends season 1.
    // Nothing follows 230205, so the last episode is offered again.
    const Case cases[] = {{0, {1, Normal, 1}},      {110103, {1, Normal, 1}}, {110205, {1, Hard, 1}},
                          {130205, {2, Normal, 1}}, {210101, {2, Normal, 1}}, {230205, {2, Master, 2}}};
    for (const Case& it : cases) {
        progress = {.LastId = it.lastId};
        // For a LastId of 0 this is refused and changes nothing, which leaves the case of a new
        // player.
        SetStageState(progress, it.lastId, Star1);
        EXPECT_EQ(LordOfStarUtility::GetNextEpisode(), it.next) << it.lastId;
    }
}

TEST_F(LordOfStarRules, SelectTheStageAfterTheFurthestOne) {
    progress = {.LastId = 120203};
    EXPECT_EQ(LordOfStarUtility::GetStageToPlay({1, Hard, 2}), 1); // not a star there yet
    // Gives stage 5 three stars in both Normal episodes. The answers still differ: 5 for the first
    // episode, 4 for the last of the difficulty.
    for (int episode : {1, 2}) SetStageState(progress, 110000 + 100 * episode + 5, Star1 | Star2 | Star3);
    EXPECT_EQ(LordOfStarUtility::GetStageToPlay({1, Normal, 1}), 5);
    EXPECT_EQ(LordOfStarUtility::GetStageToPlay({1, Normal, 2}), 4);
}

TEST_F(LordOfStarRules, SeeWaitingRewardsUpToTheFurthestStage) {
    EXPECT_FALSE(LordOfStarUtility::IsNotice());
    progress = {.LastId = 110201};
    // The stage's own reward is claimed, and what its episode offers is left out because the
    // player's furthest stage lies in it.
    SetStageState(progress, 110201, Star1 | Star2 | Star3 | ReceiveState);
    EXPECT_FALSE(LordOfStarUtility::IsNotice());
    SetStageState(progress, 110101, Star1 | Star2 | Star3 | ReceiveState); // three stars: the episode has one, too
    EXPECT_TRUE(LordOfStarUtility::IsNotice());
    EXPECT_TRUE(NetDataManager::LordOfStarNetData().IsRedDot);
    SetEpisodeRewardStep(progress, {1, Normal, 1}, 1);
    EXPECT_FALSE(LordOfStarUtility::IsNotice()); // that of the last episode doesn't count
    // Asked for by itself or through its difficulty, the last episode does count.
    EXPECT_TRUE(LordOfStarUtility::IsNotice({1, Normal, 2}));
    EXPECT_TRUE(LordOfStarUtility::IsNotice(1, Normal));
    EXPECT_FALSE(LordOfStarUtility::IsNotice(1, Hard));
}
