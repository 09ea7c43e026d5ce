/*
 * Plays through the pop-up for making a room as a player with a partner, and checks that the
 * suggested room name follows the chosen category into the wedding party and out of it again.
 */
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/hall/GameCategoryScrollContoller.h"
#include "client/rooms/settings/RoomDefaultSettingUI.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

TEST(CreateRoom, NamesAPartyAfterItsCoupleAndAsksForItsTicket) {
    Player player;
    player.Do("signed in");
    PlayerInfo& me = NetDataManager::PlayerData();
    me.Gender = GenderType::F;
    Messages::CoupleInfo couple;
    couple.Grade = 1;
    couple.Exp = 1000;
    Messages::UserCoupleInfo partner;
    partner.UserInfo.UserNick = "Jun";
    me.Couple.SetCoupleInfo(couple, partner, std::nullopt);
    player.Do("open CreateRoomPopUp");

    auto page = Scenes::FindAny<RoomDefaultSettingUI>();
    auto categories = Scenes::FindAny<GameCategoryScrollContoller>();
    // Kept before the category changes, to tell at the end whether the same name comes back.
    const std::string usual = page->RoomName();
    categories->SelectGameMode(GameCategory::WeddingParty);
    EXPECT_EQ(page->RoomName(), "Wedding of Jun & " + me.NickName);
    // Cancelling the message about the needed item leaves the pop-up usable, so the same script
    // goes on to the skins.
    player.Do(
        "picture CreateWedding\ntap CreateRoomPopUp/Create\nsee $wedding_ingame_need_item\n"
        "tap MessageBox/$msg_btn_cancel\ntap Tabs/Skin\nsee Skins/$item_room_wedding\nnot see Skins/$item_room_studio\n"
        "tap Tabs/Default");
    EXPECT_EQ(page->SelectGameCategory(), GameCategory::WeddingParty);
    categories->SelectGameMode(GameCategory::OneSide);
    EXPECT_EQ(page->RoomName(), usual);
}
