/*
 * Drives the store popup through scripted steps of a player and checks what is left on the screen
 * or in the player's data. Each test signs in first and arranges any special answer of the server
 * before the tap or request that it is meant for. The popup, the player's data and the device's
 * settings are reached through shared instances, so state passes between the script and the direct
 * calls.
 */
#include "client/shop/PopStore.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/Store_CategoriesGroup.h"
#include "engine/device/local/LocalDevice.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

using StoreCategory = PopStore::StoreCategory;

TEST(PopStore, KeepsWhatItShowsWhenTheNextTabIsRefused) {
    Player player;
    player.Do("signed in\nopen PopStore\nsee RecommendStore/$store_package_festival");
    PopStore::CreatePopup()->Open(StoreCategory::Package); // the tab that is open
    player.Do("see RecommendStore/$store_package_festival");
    // The refusal is arranged before the tap that leads to the request. Afterwards the old tab
    // must still be there and the new one must not have appeared.
    player.Do("server refuse Purchase.GetStoreLimitInfo -5\ntap Categories/Item\ntap MessageBox/$msg_btn_confirm");
    player.Do("see RecommendStore/$store_package_festival\nnot see ItemTabs");

    player.Do("server say Purchase.GetStoreLimitInfo gibberish\ntap Categories/Item\ntap MessageBox/$msg_btn_confirm");
    EXPECT_FALSE(PopStore::Instance()) << "a lost answer closes it";
}

// A banner names a package, not the place of its tab.
TEST(PopStore, OpensTheNextDailyTabAfterABanner) {
    constexpr int Drinks = 1;
    Player player;
    player.Do("given Veteran\nsigned in\nopen PopStore\nsee RecommendStore");
    PopStore::Instance()->CategoryGroup().SelectStoreCategory(StoreCategory::Daily, Drinks, Drinks);
    player.Do("see DailyStore/$store_daily_drinks");
    player.Do("tap DailyTabs/$store_daily_rubies\nsee DailyStore/$store_daily_rubies");
}

TEST(PopStore, SellsNothingForAdvertsWhereThereAreNone) {
    Player player;
    player.Do("signed in");
    LocalDevice::Instance().settings.hasAds = false;
    player.Do("open PopStore Goods\nsee Ruby/$shop_tab_empty\npicture ShopWithoutAdverts");
    player.Do("tap GoodsTabs/Gold\nsee Gold/$store_den_10000\nnot see $shop_absruby_btn");
    // The settings are shared, so the defaults come back for whatever runs next.
    LocalDevice::Instance().settings = {};
}

TEST(PurchasePacket, TakesAnAnswerOfWhichAPartCantBeRead) {
    constexpr int Booster = 4, Price = 8;
    Player player;
    player.Do("signed in");
    // Data holds "{broken", which is no JSON, inside an answer that is.
    player.Do(R"(server say Purchase.PurchaseShopProduct {"StorePurchaseResult": {"Type": 6, "Data": "{broken"}})");
    const int rubies = NetDataManager::PlayerData().Ruby();
    PacketManager::GetPacketProc<PurchasePacket>().RequestPurchaseShopProduct(
        SharedDefine_Store::StoreProductType::Item, Booster);
    player.Do("see PopObtainItem");
    EXPECT_EQ(NetDataManager::PlayerData().Ruby(), rubies - Price);
}

} // namespace
