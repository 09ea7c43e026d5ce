/*
 * Checks the store's daily tab and the popup for relay packages when their data changes or is
 * missing, by driving the screens through Player and changing the client's store data directly.
 */
#include "client/net/NetDataManager.h"
#include "client/shop/PopStore.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/buy/PopStoreRelayBuy.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

using StoreCategory = PopStore::StoreCategory;

TEST(DailyStore, OpensEveryTabAlsoAfterAShortCut) {
    constexpr int Rubies = 2; // the second of the two packages
    Player player;
    player.Do("signed in\nopen PopStore\nsee RecommendStore");
    // Goes straight to one of the packages, and the other tab must still open by a tap afterwards.
    PopStore::Instance()->SelectStoreCategory(StoreCategory::Daily, /*tabIndex=*/0, Rubies);
    player.Do("see DailyStore/$store_daily_rubies");
    player.Do("tap DailyTabs/$store_daily_drinks\nsee DailyStore/$store_daily_drinks");
}

TEST(DailyStore, SaysThatThereAreNoPackages) {
    Player player;
    player.Do("signed in");
    // Emptied after signing in, which fills it, and before the store opens and reads it.
    NetDataManager::StoreProductNetData().ConditionInfoList.clear();
    player.Do("open PopStore\ntap Categories/Daily\nsee DailyPackages/$shop_package_empty\npicture DailyNothing");
}

// Servers may take steps back, for instance with a purchase that was paid back.
TEST(PopStoreRelayBuy, StaysWhenTheServersTakeStepsBack) {
    Player player;
    player.Do("signed in");
    const Shared<RelayPackageInfo> relay = RelayPackageInfo::SellingList().at(0);
    // Changes the step in the client's data as an answer would. The popup learns of it only
    // through the callback that follows.
    auto answer = [&](int step) {
        NetDataManager::StoreProductNetData().UpdateRelayInfo(
            {.RelayPackageId = relay->tableData->Index, .RelayOrder = step});
    };
    answer(2);
    Ref<PopStoreRelayBuy> popup = PopStoreRelayBuy::CreatePopup();
    popup->Open(relay);
    // Back from step 2 to the start while the popup is open. It must go on showing successful
    // purchases.
    answer(0);
    popup->PacketResultCallback(PURCHASE_MINOR::PurchaseShopProduct, 0);
    answer(1);
    popup->PacketResultCallback(PURCHASE_MINOR::PurchaseShopProduct, 0);
    player.Do("see PopStoreRelayBuy/$Shop_buy_success");
}

} // namespace
