/*
 * Checks that choices made in the options window arrive in the player's data and survive leaving
 * by a scene change, another sign-in or a new agreement to the terms. Scripts tap through the
 * tabs, then the tests read NetDataManager::PlayerOption, waiting where the change may take some
 * frames to arrive.
 */
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "protocol/Player.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// A guest looks into the settings, and the dance begins.
TEST(Options, KeepTheChoicesAndTheMusicWhenTheSceneChanges) {
    Player player;
    player.Do("given Veteran\nsigned in");
    // The music must be playing beforehand, or its silence during the timing test would prove
    // nothing.
    player.WaitUntil([] { return BGMPlayer::Instance()->IsPlay(); }, "there is no music");
    player.Do(R"(
        open OptionPopUp
        tap ReceiveTab
        tap Invitations/Denied
        open GameTimingTestPopUp OneSide)");
    EXPECT_FALSE(BGMPlayer::Instance()->IsPlay()) << "he would hear two beats";
    // The windows are still open here: leaving the scene has to bring the music back and still
    // deliver the choice.
    player.Do("scene Fam");
    EXPECT_TRUE(BGMPlayer::Instance()->IsPlay());
    constexpr auto Nobody = SharedDefine_Option::GameReceiveOptionType::Denied;
    player.WaitUntil([] { return NetDataManager::PlayerOption().ChatInvite == Nobody; }, "the choice is lost");
}

// He goes to the title from the same window, and is somebody else there, or signed in another way.
TEST(Options, KeepTheChoicesOfWhoSignsInAnew) {
    Player player;
    player.Do("given Veteran\nsigned in");
    struct Way {
        const char *choice, *leaving;
        SharedDefine_Option::GameReceiveOptionType chosen;
    };
    using enum SharedDefine_Option::GameReceiveOptionType;
    // Each way picks a different value, so the second cannot pass on what the first has left
    // behind.
    for (const Way& way : {Way{"Denied", "Providers/Button", Denied}, Way{"FamFriend", "LogOut", FamFriend}}) {
        SCOPED_TRACE(way.leaving);
        player.Do(std::string("open OptionPopUp\ntap ReceiveTab\ntap Invitations/") + way.choice +
                  "\ntap AccountTab\ntap " + way.leaving + "\ntap Confirm");
        player.WaitUntil([&] { return NetDataManager::PlayerOption().ChatInvite == way.chosen; }, "the choice is lost");
        // After the first way he goes back in from the title, since the next round opens the
        // options again.
        if (way.chosen == Denied) player.Do("tap TouchToScreen/Text\nsee Main");
    }
}

// On another phone he agrees to the terms again.
TEST(Options, KeepTheChoicesOfWhoTakesAnotherPhone) {
    Player player;
    player.Do(R"(
        given Veteran
        open OptionPopUp
        tap ReceiveTab
        tap Invitations/Denied
        tap Mails/FamFriend
        scene Main)");
    // With the agreement taken back, Title asks for the terms again; agreeing must not overwrite
    // the two choices made before.
    OffLineDataManager::LocalUserData.IsCheckProvision = false;
    player.Do(R"(
        start Title
        tap $title_provision_all
        tap $title_provision_confirm
        see TouchToScreen/Text)");
    using enum SharedDefine_Option::GameReceiveOptionType;
    EXPECT_EQ(NetDataManager::PlayerOption().ChatInvite, Denied);
    EXPECT_EQ(NetDataManager::PlayerOption().Mail, FamFriend);
}
