/*
 * Checks what SeasonPassNetData works out from small tables written here: the level from points,
 * the marks on tabs, the states of reward lines and the order of missions. The tables and the net
 * data are reached through static managers and outlive a test, so the fixture puts in its own
 * tables and seasons before each one. Season 1 carries levels and rewards, 2 and 3 carry missions.
 */
#include "client/data/CSVDataManager.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/net/NetDataManager.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;
using enum EventItemState;

// The first row names the columns, the second their types, and the seasons follow. Season 1 has 30
// levels of 100 points each.
static constexpr const char* Seasons =
    "SeasonPassIndex,SeasonId,EventType,MissionCycleType,Repeat,StartDate,EndDate,TitleLanguageCode,SeasonType,"
    "MaxLevel,"
    "MaxEXP,MaxRewardCount\nlong,int,SeasonPassEventType,EventCycleType,int,DateTime,DateTime,string,int,int,int,int\n"
    "1,1,SeasonDetail,NoCycle,0,2025-01-01,2079-12-31,,1,30,100,4\n"
    "2,1,SeasonMission,NoCycle,0,2025-01-01,2079-12-31,,1,0,0,0\n"
    "3,1,DailyMission,Daily,0,2025-01-01,2079-12-31,,1,0,0,0\n";
// Three levels, each with a free line, 11 to 13, and a paid one, 21 to 23. They alternate, so the
// two kinds have to be told apart by SlotType.
static constexpr const char* Lines =
    "Index,SeasonPassIndex,ConditionLevel,SlotType,RewardType,RewardId,RewardQty\n"
    "long,long,int,SeasonPassRewardType,ObtainType,long,int\n"
    "11,1,1,Free,Monetary_Money,2,5\n21,1,1,Paid,Monetary_Money,2,5\n12,1,2,Free,Monetary_Money,2,5\n"
    "22,1,2,Paid,Monetary_Money,2,5\n13,1,3,Free,Monetary_Money,2,5\n23,1,3,Paid,Monetary_Money,2,5\n";

struct SeasonPassTest : testing::Test {
    SeasonPassTest() {
        CSVDataManager::SEASONPASS = CSVList<SeasonPassCSVData>(Seasons);
        CSVDataManager::SEASONPASS_REWARD = CSVList<SeasonPassRewardCSVData>(Lines);
        // Only season 3, the daily missions, starts with a reward waiting.
        for (int index : {1, 2, 3}) pass.AddProgressSeasonPass({.Index = index, .IsReward = index == 3});
    }
    SeasonPassNetData& pass = NetDataManager::SeasonPassNetData();
};

TEST_F(SeasonPassTest, LevelsAreMadeOfPoints) {
    struct Case {
        int Points, Level, Exp;
    };
    // 250 points are 2 levels and 50 left over. 5050 would be 50 levels, but the level stops at
    // 30, while the rest of 50 is still shown.
    for (const Case& c : {Case{0, 0, 0}, Case{250, 2, 50}, Case{3000, 30, 0}, Case{5050, 30, 50}}) {
        pass.TotalExpPoint = c.Points;
        EXPECT_EQ(pass.CurrentSeasonLevel(), c.Level) << c.Points;
        EXPECT_EQ(pass.CurrentSeasonExp(), c.Exp) << c.Points;
    }
    pass.Clear();
    EXPECT_EQ(pass.CurrentSeasonLevel(), 0);
    EXPECT_FALSE(SeasonPassUtility::IsNotice());
}

TEST_F(SeasonPassTest, EachTabHasTheMarkOfItsSet) {
    EXPECT_TRUE(SeasonPassUtility::IsNotice(SeasonPassTab::DailyMission));
    EXPECT_FALSE(SeasonPassUtility::IsNotice(SeasonPassTab::Reward));
    // 9 is not among the seasons, so it is passed over and does not get into the list of updated
    // ones.
    pass.UpdateProgressSeasonPass({{1, true}, {3, false}, {9, true}});
    EXPECT_TRUE(SeasonPassUtility::IsNotice(SeasonPassTab::Reward));
    EXPECT_FALSE(SeasonPassUtility::IsNotice(SeasonPassTab::DailyMission));
    EXPECT_THAT(pass.UpdataIndexList, ElementsAre(1, 3));
}

TEST_F(SeasonPassTest, ReadsTheStatesOfLinesAsFarAsTheyAreTold) {
    // The free states stand before the comma and the paid ones after it, one character for each
    // line. So 1 is Cleared, 3 is RewardReceived, and the unreadable a becomes None. Paid lines
    // without a character count as NotCleared.
    pass.AddSeasonPassDetail(1, "13a,2", 120);
    EXPECT_THAT(pass.SeasonPassDetail->FreeState, ElementsAre(Cleared, RewardReceived, None));
    EXPECT_THAT(pass.SeasonPassDetail->PaidState, ElementsAre(NotCleared, NotCleared, NotCleared));
    // With no states told at all, even the first line stays NotCleared, although 120 points reach
    // level 1: reading does not work states out from points.
    pass.AddSeasonPassDetail(1, "", 120);
    EXPECT_THAT(pass.SeasonPassDetail->FreeState, ElementsAre(NotCleared, NotCleared, NotCleared));
}

TEST_F(SeasonPassTest, ThePassOpensAllLinesUpToTheLevel) {
    pass.AddSeasonPassDetail(1, "322,222", 100);
    pass.AddExpPoint(100);
    EXPECT_EQ(pass.ProgressSeasonPassInfo.front().Point, 100) << "since it was read";
    pass.UpdateSeasonPassBuy();
    EXPECT_THAT(pass.SeasonPassDetail->FreeState, ElementsAre(RewardReceived, Cleared, NotCleared));
    EXPECT_THAT(pass.SeasonPassDetail->PaidState, ElementsAre(Cleared, Cleared, NotCleared));
    // These are indexes of reward lines: 12 is the free one of level 2, 21 the paid one of level
    // 1.
    pass.UpdateSeasonPassState(1, {12, 21}, RewardReceived);
    EXPECT_THAT(pass.SeasonPassDetail->FreeState, ElementsAre(RewardReceived, RewardReceived, NotCleared));
    EXPECT_THAT(pass.SeasonPassDetail->PaidState, ElementsAre(RewardReceived, Cleared, NotCleared));
}

TEST_F(SeasonPassTest, MissionsWithARewardComeFirst) {
    Messages::SeasonPassMission set;
    set.SeasonIndex = 3;
    // The order expected is by state and then by index: 3 and 9 are Cleared, 2 is NotCleared, and
    // 4 has been received.
    for (auto [index, state] : {std::pair(4, RewardReceived), {9, Cleared}, {2, NotCleared}, {3, Cleared}}) {
        Messages::SeasonPassMissionItem item;
        item.Index = index;
        item.State = state;
        set.Items.push_back(item);
    }
    pass.DaliyMission.Set(set);
    std::vector<int> order;
    for (const auto& item : pass.DaliyMission.Sorted(3)) order.push_back(item.Index);
    EXPECT_THAT(order, ElementsAre(3, 9, 2, 4));
    EXPECT_TRUE(pass.DaliyMission.Sorted(2).empty());
}
