/*
 * Checks buying a product by watching an advert when the servers' answer is lost, names a time or
 * is a refusal. Each test scripts the answer through Player, buys, and then looks at the screen
 * and at whether the product must wait.
 */
#include "client/shop/Advertisement.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductNetData.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

using SharedDefine_Store::StoreProductType;

constexpr Advertisement::Product Few{.Type = StoreProductType::Ruby, .TableIndex = 1, .AdCoolTime_Min = 240};
constexpr Advertisement::Product Den{.Type = StoreProductType::Gold, .TableIndex = 1, .AdCoolTime_Min = 240};

// Asks the client's own record of cool times, which is kept by type and row.
bool MustWait(const Advertisement::Product& product) {
    return NetDataManager::StoreProductNetData().CheckAdTime(product.Type, product.TableIndex);
}

// The servers have given the product, as the client learns when it reads the player's data anew. The next advert gives
// its own.
TEST(Advertisement, EndsWhenItsAnswerIsLost) {
    Player player;
    player.Do("signed in\nserver say Purchase.PurchaseAdShopProduct gibberish");
    const int den = NetDataManager::PlayerData().Den();
    Advertisement::Buy(Few);
    player.Do("see MessageBox/Box\ntap MessageBox/$msg_btn_confirm");
    EXPECT_TRUE(MustWait(Few));

    // Ends the scripted gibberish, so the second advert gets a real answer.
    player.Do("server answer Purchase.PurchaseAdShopProduct");
    Advertisement::Buy(Den);
    player.Do("see PopObtainItem");
    EXPECT_TRUE(MustWait(Den));
    // The 500 are from the second advert alone: the lost one has added nothing here.
    EXPECT_EQ(NetDataManager::PlayerData().Den(), den + 500);
}

TEST(Advertisement, MayComeAgainAtTheTimeThatTheServersName) {
    Player player;
    player.Do("signed in\nserver say Purchase.PurchaseAdShopProduct "
              R"({"StoreAdInfo": {"StoreProductType": 1, "TableIndex": 1, "AvailableAdTicks": 1}})");
    // The answer's tick 1 lies far in the past and wins over the product's cool time of 240
    // minutes.
    Advertisement::Buy(Few);
    player.Do("see PopObtainItem");
    EXPECT_FALSE(MustWait(Few)) << "it has come already";
}

TEST(Advertisement, BuysNothingAfterARefusal) {
    Player player;
    // Refused while preparing, before the purchase itself, so no cool time may start.
    player.Do("signed in\nserver refuse Purchase.PreparePurchaseAdShopProduct 10");
    Advertisement::Buy(Few);
    player.Do("see $shop_server_error_14\nnot see PopObtainItem");
    EXPECT_FALSE(MustWait(Few));
}

} // namespace
