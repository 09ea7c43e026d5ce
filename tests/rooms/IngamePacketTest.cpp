/*
 * Hands records straight to IngamePacket and checks what they leave in the shared stores of the
 * room, the player and the legend crew. What belongs to one mode travels as JSON inside the outer
 * record, so the tests write that inner layer too. Whether rewards count for the player depends on
 * who sits in the room, which Sit arranges beforehand.
 */
#include "client/rooms/modes/IngamePacket.h"
#include "client/items/ItemInventoryInfo.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/LegendCrewNetData.h"
#include "engine/core/Json.h"
#include "tests/app/FrameFixture.h"
#include "tests/data/LoadTable.h"

using namespace Messages;

namespace {

class IngamePacketTest : public FrameFixture {
protected:
    // Skips the packet header and calls the handler itself. A result of 0 stands for success;
    // another one lets a test play a refusal.
    template <class Record> static void Receive(INGAME_MINOR minor, const Record& record, int result = 0) {
        PacketManager::GetPacketProc<IngamePacket>().MsgProc(static_cast<uint8_t>(minor), result, AnyValue::Of(record));
    }
    static GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }
    // The player is always 11, so Sit(11) seats him and any other number a stranger. Slot 1 is
    // overwritten, so a second call replaces whoever sat there.
    static void Sit(int64_t userSeq) {
        RoomUserDancer dancer;
        dancer.SlotIndex = 1;
        dancer.HasUserValue = true;
        dancer.UserInfo.UserSeq = userSeq;
        Room().PlaySlotData[1] = dancer;
        NetDataManager::PlayerData().UserSeq = 11;
    }
};

TEST_F(IngamePacketTest, ALateEntranceReplacesAllThatWasKnownOfAnEarlierOne) {
    RidUvevIngameParticipateInPlayRes couples{.ElapsedTimeSec = 12.3456, .CurrentScores = {{2, 12, 700}}};
    couples.ModeData = {GameCategory::CoupleBattle,
                        Json::Write(CoupleModeParticipateExtData{.LoveTimeGaugeInfos = {{.SlotIndex = 2}}})};
    Receive(INGAME_MINOR::IngameParticipateInPlay, couples);
    // The time is rounded to thousandths: 12.3456 becomes 12.346.
    EXPECT_FLOAT_EQ(Room().ObserverEntranceInGamePlayTime, 12.346f);
    EXPECT_EQ(Room().ObserverEntranceInGameScoreData.size(), 1u);
    EXPECT_EQ(Room().ObserverEntranceInGameCoupleDanceData.LoveTimeGaugeInfos.size(), 1u);

    // This record is empty, so taking it over would wipe the score; the one entry that stays shows
    // that the result is looked at first.
    Receive(INGAME_MINOR::IngameParticipateInPlay, RidUvevIngameParticipateInPlayRes(), -102);
    EXPECT_EQ(Room().ObserverEntranceInGameScoreData.size(), 1u) << "a refusal changes nothing";
    // This time the entrance succeeds, with neither scores nor mode data, and both lists have to
    // be emptied rather than keep the couple's entries.
    Receive(INGAME_MINOR::IngameParticipateInPlay, RidUvevIngameParticipateInPlayRes{.ElapsedTimeSec = 3});
    EXPECT_TRUE(Room().ObserverEntranceInGameScoreData.empty());
    EXPECT_TRUE(Room().ObserverEntranceInGameCoupleDanceData.LoveTimeGaugeInfos.empty());
}

TEST_F(IngamePacketTest, RewardsAreForWhoHasDanced) {
    LoadTable("Monetary_Money.csv", "Index,MonetaryMoneyType\n,\n1,Ruby\n2,Den");
    LoadTable("Monetary_Point.csv", "Index,MonetaryPointType\n,\n5,StarCoin");
    RidUvevIngameResultsNtf results;
    results.RewardInfo = {.DefaultDen = 100, .BonusDen = 20, .DefaultExp = 10};
    // Two layers of JSON: the star coins inside the results, and the results inside the notice.
    results.RewardInfo.ExtData = Json::Write(StarCoinResultRewardExtData{.DefaultStarCoin = 3, .BonusStarCoin = 2});
    const IngameResultsNtf notice{.Category = GameCategory::DanceBattle, .ExtData = Json::Write(results)};
    auto coins = [] { return NetDataManager::PlayerData().ItemInventoryInfo().GetValue(MonetaryPointType::StarCoin); };

    Sit(12);
    Receive(INGAME_MINOR::NTFIngameResults, notice);
    EXPECT_EQ(NetDataManager::PlayerData().Den(), 0) << "he has only watched";
    // The same notice comes again and only the seat has changed. The sums are 100 + 20 = 120 and 3
    // + 2 = 5; had the first one paid too, they would be doubled.
    Sit(11);
    Receive(INGAME_MINOR::NTFIngameResults, notice);
    EXPECT_EQ(NetDataManager::PlayerData().Den(), 120);
    EXPECT_EQ(coins(), 5);
}

// Who lost his connection over the results hasn't closed them.
TEST_F(IngamePacketTest, EachVictoryOverACrewBringsItsOwnRewards) {
    Sit(11);
    // Nothing empties the list between the two rounds, so a single entry of 30 in the second shows
    // that the new rewards replace the old.
    for (int count : {20, 30}) {
        RidUvevIngameResultsNtf results;
        results.RewardInfo.ExtData = Json::Write(LegendCrewResultRewardExtData{.RewardInfos = {{.ItemQty = count}}});
        Receive(INGAME_MINOR::NTFIngameResults,
                IngameResultsNtf{.Category = GameCategory::DanceBattle_LegendCrew, .ExtData = Json::Write(results)});
        const auto& rewards = NetDataManager::LegendCrewNetData().RewardList;
        // Stops the test here if the list is empty, before its first entry is read.
        ASSERT_EQ(rewards.size(), 1u);
        EXPECT_EQ(rewards[0].ItemQty, count);
    }
}

} // namespace
