/*
 * Lend a costume with ninety minutes left on it, then move the server's clock on by an hour at a
 * time and look whether it is still worn. After sixty minutes it stays, after a hundred and twenty
 * it is gone. A Player is driven by lines of text, and the outcome is read from NetDataManager's
 * player data or from the screen.
 */
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

constexpr int64_t MintHoodie = 320, HeartRing = 5;

// It has an hour and a half left.
void BorrowHoodie() {
    // The end is a moment of the server's clock, so skipping that clock runs it down. Owning the
    // hoodie and wearing it are two steps.
    InventoryUtility::UpdateCostume(
        {.CostumeSimple = {.CostumeId = MintHoodie}, .toDt = NetDataManager::ServerTime().AddMinutes(90).ticks});
    NetDataManager::PlayerData().EquipAvatar.EquipCostume(MintHoodie);
}

TEST(Borrowed, ComesOffInTheLobbyWhenItsTimeIsOver) {
    Player player;
    player.Do("given Newcomer\nsigned in");
    BorrowHoodie();
    player.Do("server skip 1h");
    EXPECT_TRUE(NetDataManager::PlayerData().EquipAvatar.ContainsCostume(MintHoodie));
    player.Do("server skip 1h\nwait 1");
    EXPECT_FALSE(NetDataManager::PlayerData().EquipAvatar.ContainsCostume(MintHoodie));
}

// A page of the couple needn't be open for it.
TEST(Borrowed, RingOfACoupleComesOffInTheLobby) {
    Player player;
    player.Do("given Engaged\nsigned in");
    PlayerInfo& me = NetDataManager::PlayerData();
    InventoryUtility::UpdateCostume({.CostumeSimple = {.Type = ObtainType::Couple_Costume, .CostumeId = HeartRing},
                                     .toDt = NetDataManager::ServerTime().AddMinutes(90).ticks});
    me.EquipCoupleAvatar.EquipCostume(HeartRing);
    // The ring is kept in two places, the outfit and the couple's data, so both are filled here
    // and both are checked at the end.
    Messages::CoupleInfo couple = me.Couple.CommonCoupleInfo().value();
    couple.Equips = {HeartRing};
    me.Couple.SetCoupleInfo(couple, me.Couple.MaleUserInfo(), me.Couple.FeMaleUserInfo());
    player.Do("server skip 1h");
    EXPECT_EQ(me.Couple.RingId(), HeartRing);
    player.Do("server skip 1h\nwait 1");
    EXPECT_NE(me.Couple.RingId(), HeartRing);
    EXPECT_FALSE(me.EquipCoupleAvatar.ContainsCostume(HeartRing));
}

TEST(Borrowed, LeavesTheDressroomsListWhenItsTimeIsOver) {
    Player player;
    player.Do("given Newcomer\nscene Dressroom\ntap Tabs/Jacket");
    BorrowHoodie();
    // Ninety minutes read as 1 hour; with thirty left the label counts minutes.
    player.Do("see $costume_period_hour(1)\nserver skip 1h\nsee $costume_period_minute\npicture DressroomBorrowed");
    player.Do("server skip 1h\nsee Tabs/Jacket\nnot see \"Mint hoodie\"");
}

} // namespace
