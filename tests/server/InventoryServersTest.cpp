/*
 * Sends item requests as a signed-in user and compares the result numbers, the answers and what
 * the user holds afterwards. Act works on the user's data directly to set the scene, Send gives
 * just the result number, and Ask gives the typed answer. The steps of a test build on one
 * another, since the user keeps bag, money and level between requests.
 */
#include "protocol/Inventory.h"
#include "server/Accounts.h"
#include "server/Bag.h"
#include "server/Condition.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;
using enum ObtainType;

// The numbers count within an ObtainType, so RandomBox, Drink and RedJewel can all be 1.
constexpr int64_t RandomBox = 1, ChoiceBox = 3, Drink = 1, FreeDancing = 4, RedJewel = 1, OrangeJewel = 2;

// The count is not what decides how much is used: the combining below sends a count of 1 and is
// judged by CombineQty.
ItemInfo Item(ObtainType type, int64_t id, int count) { return {type, id, "", count, true}; }

class InventoryServers : public ServersFixture {
protected:
    int64_t user = SignIn("Newcomer");
};

TEST_F(InventoryServers, OpenBoxes) {
    Act(user, [](Caller& caller) { Bag(caller).Grant(Item_Event_Box, RandomBox, 200); });
    UseEventBoxReq request{.UseItem = Item(Item_Event_Box, RandomBox, 200), .UseItemCount = 200};
    auto many = Ask<UseEventBoxRes>(user, request);
    constexpr int64_t Hat = 302, Week = 7 * 24 * 60;
    // Keyed by type and number, so that try_emplace fails when the 200 boxes report the same thing
    // on two lines instead of adding it up.
    std::map<std::pair<ObtainType, int64_t>, GiftItemInfo> lines;
    for (const GiftItemInfo& gift : many.GiftInfos)
        EXPECT_TRUE(lines.try_emplace({gift.ObtainType, gift.ItemId}, gift).second) << "of each thing a line";
    const GiftItemInfo& hat = lines[{Costume, Hat}];
    // A thing lent for a time stays one piece, and repeated finds lengthen its period instead:
    // Week is 7 * 24 * 60 = 10,080 minutes.
    EXPECT_EQ(hat.ItemQty, 1);
    EXPECT_GT(hat.PeriodMin, Week) << "several weeks of it";
    // The 200 granted and the 200 opened cancel out, so 3 is what the user holds besides them.
    EXPECT_EQ(many.RefreshInfo.ItemList.front().ItemQty, 3);

    request = {.UseItem = Item(Item_Event_Box, ChoiceBox, 1), .UseItemCount = 1};
    // No choice, an unknown one, the same one twice and two different ones. A refused choice must
    // not use up the box, as the good choice below needs it.
    for (const std::vector<int64_t>& wrong : std::vector<std::vector<int64_t>>{{}, {999}, {8, 8}, {8, 28}}) {
        request.SelectRewardIndexList = wrong;
        EXPECT_EQ(Send(user, request), ResultNumber(UseEventBoxResult::CantBeOpened));
    }
    request.SelectRewardIndexList = {28};
    auto chosen = Ask<UseEventBoxRes>(user, request);
    EXPECT_EQ(chosen.GiftInfos, (std::vector<GiftItemInfo>{{Costume, 321, 1}}));
    EXPECT_EQ(Send(user, request), ResultNumber(UseEventBoxResult::NoSuchItem));
}

TEST_F(InventoryServers, CombineMaterialsForAFee) {
    // At 300 a piece, 900 would cost 270,000, more than the 100,000 the user has. Yet the first
    // refusal speaks of the materials, so they are checked before the money.
    MaterialCombineReq request{.UseItem = Item(Item_Global_Material, RedJewel, 1), .CombineQty = 900};
    EXPECT_EQ(Send(user, request), ResultNumber(MaterialCombineResult::TooFewMaterials));
    Act(user, [](Caller& caller) { Bag(caller).Grant(Item_Global_Material, RedJewel, 4500); });
    EXPECT_EQ(Send(user, request), ResultNumber(MaterialCombineResult::TooLittleMoney));
    request.CombineQty = 2;
    auto answer = Ask<MaterialCombineRes>(user, request);
    EXPECT_EQ(answer.ObtainList, (std::vector<GiftItemInfo>{{Item_Global_Material, OrangeJewel, 2}}));
    // 100,000 - 600 = 99,400, which also shows that the two refusals took no fee.
    EXPECT_EQ(answer.RefreshMoneys.front().Amount, 100'000 - 2 * 300);
}

TEST_F(InventoryServers, BringConditionBackOnTheClock) {
    UseApRecoveryItemReq drink{.ItemInfo = Item(Item_Global_Functional, Drink, 1)};
    EXPECT_EQ(Send(user, drink), ResultNumber(UseApRecoveryItemResult::IsFull));
    Act(user, [](Caller& caller) { Condition(caller).Spend(60); });
    auto answer = Ask<UseApRecoveryItemRes>(user, drink);
    EXPECT_EQ(answer.Ap, 70);
    EXPECT_EQ(answer.ApRemainSec, 300);
    // A point comes back every 300 seconds: 310 seconds give one point and leave 10 of the next
    // wait, so 290 remain. The tolerance allows for time that passes during the requests.
    Pass(310);
    auto player = Ask<GetPlayerDataRes>(user, GetPlayerDataReq());
    EXPECT_EQ(player.ap, 71);
    EXPECT_NEAR(player.ApRemainSec, 290, 1);

    Ask<UseBuffItemRes>(user, UseBuffItemReq{.ItemInfo = Item(Item_Global_Buff, FreeDancing, 1)});
    Act(user, [](Caller& caller) { Condition(caller).Spend(60); });
    // The next point is almost 290 seconds away, so an unchanged 71 means that the buff made Spend
    // take nothing.
    EXPECT_EQ(Ask<GetPlayerDataRes>(user, GetPlayerDataReq()).ap, 71);
}

TEST_F(InventoryServers, ActOnTheirUser) {
    constexpr int64_t VipPoints = 27, LevelReset = 17, PromotionTicket = 23;
    auto vip =
        Ask<UseVipPointItemRes>(user, UseVipPointItemReq{.UseItemInfo = Item(Item_Global_Functional, VipPoints, 5)});
    EXPECT_EQ(vip.RefreshInfo.ItemList.front().ItemQty, 0);
    EXPECT_EQ(Ask<VipEnterRes>(user, VipEnterReq()).VipPoint, 50);

    const int64_t veteran = SignIn("Veteran");
    // An item that exists but is of no use for this request.
    UseLevelResetItemReq wrong{.ItemInfo = Item(Item_Global_Functional, VipPoints, 1)};
    EXPECT_EQ(Send(veteran, wrong), ResultNumber(ResultCode::InvalidParameter));
    const UseLevelResetItemReq reset{.ItemInfo = Item(Item_Global_Functional, LevelReset, 20)};
    Ask<UseLevelResetItemRes>(veteran, reset);
    EXPECT_EQ(Ask<GetPlayerDataRes>(veteran, GetPlayerDataReq()).userInfo.Level, 1);
    EXPECT_EQ(Send(veteran, reset), ResultNumber(ResultCode::InvalidParameter)) << "he is there already";

    UsePromotionTicketReq ticket{.StageIndex = 1, .TicketItemInfo = Item(Item_Global_Functional, PromotionTicket, 1)};
    // The reset above has left the veteran at level 1, where there is no stage to open.
    EXPECT_EQ(Send(veteran, ticket), ResultNumber(UsePromotionTicketResult::NoSuchStage));
    Act(veteran, [](Caller& caller) { Accounts::SetLevel(caller, 14); }); // of the third grade
    // Writes the level straight into the account, past Accounts::SetLevel, so whatever that does
    // is done for 14 and not for 15.
    Act(veteran, [](Caller& caller) { caller.Account().Player.userInfo.Level = 15; });
    EXPECT_GT(Ask<UsePromotionTicketRes>(veteran, ticket).OpenStageInfo.StageExpireDtTicks, 0);
    EXPECT_EQ(Send(veteran, ticket), ResultNumber(UsePromotionTicketResult::IsOpen));
}

} // namespace
