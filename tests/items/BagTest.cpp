/*
 * Checks two edge cases of using items in a running client: the last item of a tab, and a drink
 * that brings nothing. Both start from the same signed-in player and then arrange the bag or the
 * server's answer.
 */
#include "client/items/InventoryUtility.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "server/GameServers.h"
#include "tests/Player.h"
#include "tests/playing/Pace.h"

#include <gtest/gtest.h>

namespace {

TEST(Bag, TellsOfTheVipPointsWhenTheyWereTheLastOfTheirTab) {
    constexpr int64_t VipPoints = 27;
    Player player;
    player.Do("given Veteran\nsigned in");
    UserInventory& bag = InventoryUtility::MyInventory();
    for (const Shared<OwnObtainItemInfo>& item : bag.ItemList())
        if (item->BaseTableData && item->BaseTableData->TabType == ItemTabType::Normal && item->itemId != VipPoints)
            bag.RemoveItemList(item->obtainType, item->itemId);
    // Only the VIP points are left in this tab, and Max uses all of them. The success message must
    // still come although the tab is empty afterwards.
    player.Do("open PopMyBag\ntap Tabs/$my_item_tab_normal\ntap Max\ntap Use");
    player.Do("see $msg_snack_item_use_success_Item_VIP_Point\nsee $my_item_empty");
}

// Other servers may answer a use with what there was before.
TEST(Condition, IsntFilledUpForEverByWhatChangesNothing) {
    Player player;
    player.Do("given Veteran\nsigned in");
    PlayerInfo& me = NetDataManager::PlayerData();
    const Shared<OwnObtainItemInfo> drink =
        InventoryUtility::MyInventory().GetItem_GlobalFunc(ItemGlobalFuncType::Condition_Add);
    // The drink is read below, so the test can't go on without one.
    ASSERT_TRUE(drink);
    player.Do("server as Veteran Player.UseAp {\"Type\": 1, \"UsedAp\": 45}");
    // Doubled braces become single ones in Format. The answer repeats the drink's present quantity
    // and an Ap of 10, the same as is set below, so using it seems to change nothing.
    player.Do(Format(R"(server say Inventory.UseApRecoveryItem {{"Ap": 10, "ItemInfo": )"
                     R"({{"ItemType": {0}, "ItemId": {1}, "ItemQty": {2}, "isInfinity": true}}}})",
                     static_cast<int>(drink->obtainType), drink->itemId, drink->qty));
    me.Ap = 10;
    me.CheckUseApItem();
    player.Do("wait 1");
    // The useless answer may count as trouble once, but not again and again through repeated
    // tries.
    EXPECT_EQ(player.GetPace().Servers().CountTroubled(), 1);
}

} // namespace
