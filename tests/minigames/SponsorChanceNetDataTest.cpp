/*
 * Checks what the sponsorship's data makes of news from the server, without a connection. The
 * fixture fills two CSV tables and a room with 100 rewards; its tests feed wins into the store,
 * which adds its remarks to the same list as the wins. News may still come once InGameData is
 * cleared, and has to be borne. The last test sets the server's clock by hand and compares a
 * sponsorship's state with its start and end.
 */
#include "client/minigames/sponsor/SponsorChanceNetData.h"

#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "engine/core/Random.h"

#include <gmock/gmock.h>

namespace {

using enum RewardContextData::ContextType;
using testing::ElementsAre;

// A sponsorship with a hundred rewards of one kind.
struct SponsorRoomFeed : testing::Test {
    SponsorRoomFeed() {
        // The numbers tie the records together: sponsorship 1 names reward group 5, in which
        // reward 7 has a total of 100.
        CSVDataManager::SPONSORCHANCE = CSVList<SponsorChanceCSVData>("Index,RewardGroupId\n,\n1,5\n");
        CSVDataManager::SPONSORCHANCE_REWARD =
            CSVList<SponsorChance_RewardCSVData>("Index,RewardGroupId,RewardTotalCount\n,,\n7,5,100\n");
        store.InGameData.emplace(/*isPlayer=*/true, /*supportCount=*/0,
                                 Messages::SponsorChanceDetail{.Id = 1, .Items = {{.Id = 7, .Count = 100}}});
    }
    // left is the stock after this win, so the first win of the hundred passes 99.
    void Win(int left) {
        store.AddRewardContext({.Type = Reward, .RewardId = 7, .Count = left, .NickName = "Jun"});
        store.CalcObtainContext();
    }
    // After how many wins each remark came.
    std::vector<std::pair<RewardContextData::ContextType, int>> Remarks() const {
        std::vector<std::pair<RewardContextData::ContextType, int>> remarks;
        int wins = 0;
        for (const RewardContextData& line : store.RewardContextList)
            if (line.Type == Reward)
                ++wins;
            else
                remarks.emplace_back(line.Type, wins);
        return remarks;
    }
    SponsorChanceNetData store;
};

TEST_F(SponsorRoomFeed, RemarksOnceOnEachShareOfWhatIsLeft) {
    // 99 wins leave one reward; the 30 after them report an empty stock, and still each remark may
    // come just once.
    for (int left = 99; left > 0; --left) Win(left);
    for (int i = 0; i < 30; ++i) Win(0);
    const auto remarks = Remarks();
    std::vector<RewardContextData::ContextType> types;
    for (const auto& [type, wins] : remarks) types.push_back(type);
    EXPECT_THAT(types, ElementsAre(Text_RemainPercent_50_Over_3, Text_RemainPercent_50_Over_10,
                                   Text_RemainPercent_50_Under, Text_RemainPercent_20_Under,
                                   Text_RemainPercent_10_Under_10, Text_RemainPercent_10_Under_5));
    EXPECT_TRUE(remarks[0].second == 3 || remarks[0].second == 4) << remarks[0].second;
    EXPECT_EQ(store.InGameData->GetRewardTotalCount(), 0);

    store.InGameDataClear();
    EXPECT_TRUE(store.RewardContextList.empty());
    Win(30); // the room has gone: the line is kept, and nothing to be counted
    EXPECT_THAT(Remarks(), ElementsAre());
}

TEST_F(SponsorRoomFeed, KeepsNoWinAndNoStockThatTheRoomDoesNotKnow) {
    // Reward 8 isn't among the room's items: setting its count must not add it.
    store.InGameData->SetRewardCount(8, 5);
    EXPECT_EQ(store.InGameData->GetRewardCount(8), 0);
    // The support count is taken over although the reward is unknown; its entry in the list stays
    // without a table record.
    store.UpdateSponsorshipReward({.SponsorChanceRewardId = 8, .SupportCount = 37});
    EXPECT_EQ(store.InGameData->SupportCount, 37);
    EXPECT_FALSE(store.SponsorshipRewardDataList[0].TableData);
    store.InGameDataClear();
    store.UpdateSponsorshipReward({.SponsorChanceRewardId = 7}); // an answer that comes after he has left
    EXPECT_TRUE(store.SponsorshipRewardDataList.empty());
}

TEST(SponsorList, BelievesTheClockUnlessTheServerHasEndedIt) {
    using SharedDefine_SponsorChance::SponsorChanceState;
    const DateTime now(2024, 5, 1, 12);
    NetDataManager::SetServerTime(now);
    // Both times are minutes from now, negative for the past; the state is read right after
    // construction, before any CheckTime.
    auto stateOf = [&](auto told, double opensIn, double endsIn) {
        return SponsorInfoData({.Id = 1,
                                .State = told,
                                .StartDateTime = now.AddMinutes(opensIn).ticks,
                                .EndDateTime = now.AddMinutes(endsIn).ticks})
            .SponsorChanceState;
    };
    // The first two windows include now, yet Ended stands while Removed gives way to Open.
    EXPECT_EQ(stateOf(SponsorChanceState::Ended, -5, 5), SponsorChanceState::Ended);
    EXPECT_EQ(stateOf(SponsorChanceState::Removed, -5, 5), SponsorChanceState::Open);
    EXPECT_EQ(stateOf(SponsorChanceState::Open, 5, 10), SponsorChanceState::Wait);
    EXPECT_EQ(stateOf(SponsorChanceState::Wait, -10, -5), SponsorChanceState::Ended);

    SponsorInfoData waiting({.StartDateTime = now.AddMinutes(1).ticks, .EndDateTime = now.AddMinutes(2).ticks});
    // Between start and end, then half a minute past the end: CheckTime has to follow the clock
    // both times.
    NetDataManager::SetServerTime(now.AddMinutes(1.5));
    waiting.CheckTime();
    EXPECT_EQ(waiting.SponsorChanceState, SponsorChanceState::Open);
    NetDataManager::SetServerTime(now.AddMinutes(2.5));
    waiting.CheckTime();
    EXPECT_EQ(waiting.SponsorChanceState, SponsorChanceState::Ended);
}

} // namespace
