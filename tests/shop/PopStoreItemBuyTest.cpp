#include "client/shop/buy/PopStoreItemBuy.h"

#include "client/app/scenes/SceneBase.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/ui/TextLabel.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

constexpr int DenBooster = 5, Drink = 1; // rows of the shop, without a limit and with one; the drink is also item 1

TEST(PopStoreItemBuy, ClosesWithItsCallerToldWhenTheLimitsDontCome) {
    Player player;
    player.Do("signed in\nserver drop Purchase.GetStoreLimitInfo");
    int closed = 0;
    Ref<PopStoreItemBuy> popup = PopStoreItemBuy::CreatePopup();
    popup->Open(ObtainType::Item_Global_Functional, Drink, {&*SceneBase::Current(), [&] { ++closed; }});
    player.Do("wait 61\nsee MessageBox/Box");
    EXPECT_FALSE(popup);
    EXPECT_EQ(closed, 1);
}

// What he can pay counts at the moment of each choice.
TEST(PopStoreItemBuy, OffersNoMoreThanTheWalletHolds) {
    Player player;
    player.Do("signed in");
    NetDataManager::PlayerData().SetRuby(45); // 20 % off 8 rubies: 7 each, so six of them
    PopStoreItemBuy::CreatePopup()->Open(DenBooster);
    player.Do("tap Count/Max\nsee Number/\"6\"\nsee Buy/\"39\"\nsee Sale/\"48\"");
    NetDataManager::PlayerData().SetRuby(20);
    player.Do("tap Count/Minus\nsee Number/\"2\"");
    NetDataManager::PlayerData().SetRuby(0);
    player.Do("tap Count/Minus\nsee Number/\"1\"\ntap Buy\nsee $error_msg_need_ruby");
}

} // namespace
