#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// As the servers do it, who tell nobody.
TEST(Borrowed, ComesOffWhoeverIsThereWhenItsTimeIsOver) {
    constexpr int64_t Hoodie = 102, Frame = 5;
    Player player;
    player.Do("given Veteran\nsigned in"); // he has that frame for an hour
    PlayerInfo& me = NetDataManager::PlayerData();
    const int64_t soon = NetDataManager::ServerTime().AddMinutes(10).ticks;
    InventoryUtility::UpdateCostume({{{ObtainType::Costume, Hoodie}, false, soon}});
    me.EquipAvatar.EquipCostume(Hoodie);
    me.ProfileInfo.FrameIndex = Frame;
    player.Do("server skip 9m\nwait 2");
    EXPECT_TRUE(me.EquipAvatar.ContainsCostume(Hoodie));
    player.Do("server skip 2m\nwait 2");
    EXPECT_FALSE(me.EquipAvatar.ContainsCostume(Hoodie));
    EXPECT_EQ(me.ProfileInfo.FrameIndex, Frame);
    player.Do("server skip 1h\nwait 2");
    EXPECT_NE(me.ProfileInfo.FrameIndex, Frame);
}
