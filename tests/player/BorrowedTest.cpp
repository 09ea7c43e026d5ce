/*
 * Checks that borrowed costumes, frames and rings come off in the client once their time is over
 * on the server's clock, in the lobby, during a dance and in the dressroom. A script drives the
 * Player, the test writes the item into the client's own data, and time then moves past its end.
 */
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

constexpr int64_t MintHoodie = 320, Frame = 5, HeartRing = 5;

PlayerInfo& Me() { return NetDataManager::PlayerData(); }
bool WearsHoodie() { return Me().EquipAvatar.ContainsCostume(MintHoodie); }

void BorrowHoodie(double minutes) {
    InventoryUtility::UpdateCostume(
        {.CostumeSimple = {.CostumeId = MintHoodie}, .toDt = NetDataManager::ServerTime().AddMinutes(minutes).ticks});
    Me().EquipAvatar.EquipCostume(MintHoodie);
}

// As the servers do it, who tell nobody.
TEST(Borrowed, ComesOffInTheLobbyWhenItsTimeIsOver) {
    Player player;
    player.Do("given Veteran\nsigned in"); // he has that frame for an hour
    BorrowHoodie(10);
    Me().ProfileInfo.FrameIndex = Frame;
    // Nine minutes leave the hoodie on, eleven take it off. The frame, lent for an hour, outlasts
    // it and goes after 71 minutes.
    player.Do("server skip 9m\nwait 2");
    EXPECT_TRUE(WearsHoodie());
    player.Do("server skip 2m\nwait 2");
    EXPECT_FALSE(WearsHoodie());
    EXPECT_EQ(Me().ProfileInfo.FrameIndex, Frame);
    player.Do("server skip 1h\nwait 2");
    EXPECT_NE(Me().ProfileInfo.FrameIndex, Frame);
}

// No screen is there that follows him.
TEST(Borrowed, ComesOffWithinADance) {
    Player player;
    player.Do("given Champion\nsigned in\nstage 130405\ndance 2");
    // A tenth of a minute is 6 s: the hoodie is still on after 2 s and gone after 8.
    BorrowHoodie(0.1);
    player.Do("wait 2");
    EXPECT_TRUE(WearsHoodie());
    player.Do("wait 6");
    EXPECT_FALSE(WearsHoodie());
}

// A page of the couple needn't be open for it.
TEST(Borrowed, RingOfACoupleComesOffInTheLobby) {
    Player player;
    player.Do("given Engaged\nsigned in");
    InventoryUtility::UpdateCostume({.CostumeSimple = {.Type = ObtainType::Couple_Costume, .CostumeId = HeartRing},
                                     .toDt = NetDataManager::ServerTime().AddMinutes(90).ticks});
    Me().EquipCoupleAvatar.EquipCostume(HeartRing);
    Messages::CoupleInfo couple = Me().Couple.CommonCoupleInfo().value();
    // The ring is in two places, the player's couple avatar and the couple's own equipment, and
    // must leave both. Its 90 minutes outlast the first hour but not the second.
    couple.Equips = {HeartRing};
    Me().Couple.SetCoupleInfo(couple, Me().Couple.MaleUserInfo(), Me().Couple.FeMaleUserInfo());
    player.Do("server skip 1h");
    EXPECT_EQ(Me().Couple.RingId(), HeartRing);
    player.Do("server skip 1h\nwait 1");
    EXPECT_NE(Me().Couple.RingId(), HeartRing);
    EXPECT_FALSE(Me().EquipCoupleAvatar.ContainsCostume(HeartRing));
}

TEST(Borrowed, LeavesTheDressroomsListWhenItsTimeIsOver) {
    Player player;
    player.Do("given Newcomer\nscene Dressroom\ntap Tabs/Jacket");
    BorrowHoodie(90);
    // With 90 minutes left the list speaks of one hour, and after the skip, with 30 left, of
    // minutes.
    player.Do("see $costume_period_hour(1)\nserver skip 1h\nsee $costume_period_minute\npicture DressroomBorrowed");
    player.Do("server skip 1h\nsee Tabs/Jacket\nnot see \"Mint hoodie\"");
}

} // namespace
