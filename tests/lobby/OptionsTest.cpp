#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "protocol/Player.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// A guest looks into the settings, and the dance begins.
TEST(Options, KeepTheChoicesAndTheMusicWhenTheSceneChanges) {
    Player player;
    player.Do("given Veteran\nsigned in");
    player.WaitUntil([] { return BGMPlayer::Instance()->IsPlay(); }, "there is no music");
    player.Do(R"(
        open OptionPopUp
        tap ReceiveTab
        tap Invitations/Denied
        open GameTimingTestPopUp OneSide)");
    EXPECT_FALSE(BGMPlayer::Instance()->IsPlay()) << "he would hear two beats";
    player.Do("scene Fam");
    EXPECT_TRUE(BGMPlayer::Instance()->IsPlay());
    constexpr auto Nobody = SharedDefine_Option::GameReceiveOptionType::Denied;
    player.WaitUntil([] { return NetDataManager::PlayerOption().ChatInvite == Nobody; }, "the choice is lost");
}
