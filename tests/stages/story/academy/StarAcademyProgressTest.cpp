// How far the player has come in the academy, and what its tables say of it.
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "protocol/StarAcademyDataExtensions.h"
#include "tests/data/MakeRow.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// Stage 1 has an event of three choices as its third round, and a gift behind it; stage 2 has but one round.
class StarAcademyProgress : public testing::Test {
protected:
    // Replaces the shared tables, so the tests depend on these few rows and not on the game's own.
    // The three event rows have the same RoundId 3, which makes them choices of one round. The
    // gift behind them is therefore round 4, although it is the sixth row.
    StarAcademyProgress() {
        CSVDataManager::STARACADEMY_ROUND = CSVList<StarAcademyRoundCSVData>("Index,StarAcademyIndex,RoundId,"
                                                                             "StarAcademyRoundType\n"
                                                                             "int,int,int,StarAcademyRoundType\n"
                                                                             "1001,1,1,Npc\n"
                                                                             "1002,1,2,Npc\n"
                                                                             "1003,1,3,Event\n"
                                                                             "1004,1,3,Event\n"
                                                                             "1005,1,3,Event\n"
                                                                             "1006,1,4,Reward\n"
                                                                             "2001,2,1,Npc\n"
                                                                             "3001,3,1,Boss\n");
        // The array holds indexes into the price table below and not prices. It is quoted because
        // of the comma in it. Stage 2 has no prices at all.
        CSVDataManager::STARACADEMY_STAGE =
            CSVList<StarAcademyStageCSVData>("Index,StageResetPriceIndexArray\nint,int[]\n1,\"4,5\"\n2,\n");
        CSVDataManager::STARACADEMY_RESETPRICE =
            CSVList<StarAcademyResetPriceCSVData>("Index,Value\nint,int\n4,100\n5,200\n");
    }
    // Sets the progress as if the last cleared round had this index. Missions that a test leaves
    // out arrive as empty lists.
    void Enter(int lastRoundId, std::vector<PveMissionState> roundMission = {},
               std::vector<PveMissionState> starMission = {}) {
        stage.UpdateStageInfo({.LastRoundId = lastRoundId, .RoundMission = roundMission, .StarMission = starMission});
    }
    std::vector<int> Place() const { // stage, next round, where the avatar stands
        return {stage.CurrStageIndex(), stage.CurrRoundIndex(), stage.CurrentAvatarRoundIndex()};
    }

    // Refers to the shared net data, so Enter() also decides what StarAcademyUtility takes for the
    // current round.
    StarAcademy_StageInfo& stage = NetDataManager::StarAcademyNetData().StageInfo;
};

// Turns table rows into plain numbers, which a matcher can compare and print.
std::vector<int> IndexesOf(const StarAcademyUtility::RoundRows& rows) {
    std::vector<int> indexes;
    for (const auto& row : rows) indexes.push_back(row->Index);
    return indexes;
}

TEST_F(StarAcademyProgress, FollowsTheLastClearedRound) {
    EXPECT_THAT(Place(), ElementsAre(0, 1, 0)); // never played
    // No row has the index 1000. It means that stage 1 has begun and none of its rounds is
    // cleared, unlike the state before, which has stage 0.
    Enter(1000);
    EXPECT_THAT(Place(), ElementsAre(1, 1, 0));
    Enter(1001);
    EXPECT_THAT(Place(), ElementsAre(1, 2, 1));
    // Whichever choice was cleared, the whole round is done: the index moves to 1005, the last of
    // the three, and round 4 is next. Without that step 1003 would lead to 1004, another choice of
    // the same round.
    for (int choice : {1003, 1004, 1005}) {
        Enter(choice);
        EXPECT_EQ(stage.LastRoundIndex(), 1005);
        EXPECT_THAT(Place(), ElementsAre(1, 4, 3));
    }
    // The gift is taken without a dance, which moves the index from 1005 to 1006. The next round
    // is then 5, and the table has none.
    stage.UpdateStageInfo_RewardRound();
    EXPECT_EQ(stage.LastRoundIndex(), 1006);
    EXPECT_THAT(Place(), ElementsAre(1, 5, 4));
    // Goes back to the start of the same stage, as after Enter(1000), and not to the state of a
    // player who never played.
    stage.ResetStage();
    EXPECT_THAT(Place(), ElementsAre(1, 1, 0));
}

TEST_F(StarAcademyProgress, KnowsTheRoundThatIsDanced) {
    Enter(1001);
    EXPECT_EQ(StarAcademyUtility::GetCurrentRoundTable()->Index, 1002);
    Enter(1002);
    // After 1002 comes a round with three rows, so the last cleared round alone can't tell which
    // one is danced. The player's choice decides.
    stage.SelectEventRoundIndex = 1004;
    EXPECT_EQ(StarAcademyUtility::GetCurrentRoundTable()->Index, 1004);
    // Gives one row for each round: 1003 stands for all three choices, and 1004 and 1005 are left
    // out.
    EXPECT_THAT(IndexesOf(StarAcademyUtility::GetAllRoundList(1)), ElementsAre(1001, 1002, 1003, 1006));
    EXPECT_THAT(IndexesOf(StarAcademyUtility::GetAllRoundList(3)), ElementsAre(3001));
}

TEST_F(StarAcademyProgress, MissionsThatWereNotToldAreNone) {
    using enum PveMissionState;
    // The first entry belongs to round 1001, the second to 1002. That is three stars and two, five
    // in all, as the bit for the claimed reward is no star.
    Enter(1002, {Mission1 | Mission2 | Mission3, Mission1 | Mission3 | ReceiveState});
    EXPECT_EQ(StarAcademyDataExtensions::GetStarCount(stage.RoundMissionState(1002)), 2);
    EXPECT_TRUE(StarAcademyDataExtensions::GetIsRewardReceived(stage.RoundMissionState(1002)));
    // Round 1003 lies behind the end of the list and 1000 before its start. Both must give None
    // and not read outside it.
    EXPECT_EQ(stage.RoundMissionState(1003), None);
    EXPECT_EQ(stage.RoundMissionState(1000), None);
    EXPECT_EQ(stage.TotalStarCount(), 5);

    // Each index goes with the state at the same place in the second list. Index 1 was skipped and
    // stays None, while 3 and -1 leave no trace.
    stage.UpdateStageInfo_StarMissionState({0, 2, 3, -1},
                                           {ReceiveState, ReceiveState, ReceiveState, Mission1 | ReceiveState});
    EXPECT_EQ(stage.StarMissionState(0), ReceiveState);
    EXPECT_EQ(stage.StarMissionState(1), None);
    EXPECT_EQ(stage.StarMissionState(2), ReceiveState);
    EXPECT_EQ(stage.StarMissionState(3), None);
}

TEST_F(StarAcademyProgress, EachResetHasItsPrice) {
    // The second argument counts from zero, so 1 picks the second price: index 5 in the array,
    // worth 200. A third reset, a stage without prices and an unknown stage each give no row.
    EXPECT_EQ(StarAcademyUtility::GetStageResetPriceTable(1, 1)->Value, 200);
    EXPECT_FALSE(StarAcademyUtility::GetStageResetPriceTable(1, 2));
    EXPECT_FALSE(StarAcademyUtility::GetStageResetPriceTable(2, 0));
    EXPECT_FALSE(StarAcademyUtility::GetStageResetPriceTable(9, 0));
}

TEST_F(StarAcademyProgress, AStageOpensByItsCondition) {
    PlayerInfo& player = NetDataManager::PlayerData();
    player.Level = 5;
    player.DancerGrade = 3;
    player.ShowDancerStageId = 7;
    using enum LordOfStarStageRewardState;
    // The second episode has a star on its second stage only, and the third episode is there but
    // without stars. This tells an episode that was cleared in part from one that is merely
    // listed.
    player.LordOfStarData = {
        .Items = {{.Season = 1,
                   .Episodes = {{.Stages = {Star1 | ReceiveState}}, {.Stages = {None, Star1}}, {.Stages = {None}}}}}};
    // Makes a stage row with just a condition and its value, so each line below tests one kind of
    // condition at its limit.
    auto isOpen = [](std::string_view condition, int value) {
        return StarAcademyUtility::IsStageCondition(
            *MakeRow<StarAcademyStageCSVData>("StarAcademyStageConditionType=" + std::string(condition) +
                                              ";ConditionValueArray=" + std::to_string(value)));
    };
    // The value itself is enough: level 5 meets a condition of 5 and fails one of 6. Grade and
    // show stage work alike.
    EXPECT_TRUE(isOpen("OverUserLevel", 5));
    EXPECT_FALSE(isOpen("OverUserLevel", 6));
    EXPECT_TRUE(isOpen("OverUserDancerGrade", 3));
    EXPECT_FALSE(isOpen("OverUserDancerGrade", 4));
    EXPECT_TRUE(isOpen("OverShowDancerStage", 7));
    EXPECT_FALSE(isOpen("OverShowDancerStage", 8));
    EXPECT_TRUE(isOpen("OverLoadOfStarStage", 1)); // he has cleared one of the second episode
    EXPECT_FALSE(isOpen("OverLoadOfStarStage", 2));
    // Even a value of 0 doesn't open a stage under these two conditions.
    EXPECT_FALSE(isOpen("OverShowPuzzleStage", 0));
    EXPECT_FALSE(isOpen("None", 0));
}

} // namespace
