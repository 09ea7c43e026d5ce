/*
 * Plays through the fam's scenes and checks that the menu, the buttons and the member list follow
 * what the servers say of the player's position. Other members act through the server while the
 * player's client is running, so each change reaches it from outside.
 */
#include "client/fam/FamJoinNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

using enum SharedDefine_Fam::FamPosition;

class FamMembers : public testing::Test {
protected:
    static int64_t Me() { return NetDataManager::PlayerData().UserSeq; }
    // The position is sent as the number of its enum value.
    void TheoMakesMe(SharedDefine_Fam::FamPosition position) {
        player.Do("server as Theo Fam.ChangeFamPosition {\"ChangeUserSeq\": " + std::to_string(Me()) +
                  ", \"ChangePosition\": " + std::to_string(static_cast<int>(position)) + "}");
    }
    Player player;
};

// Whoever becomes a deputy while people wait learns of them; who is one no longer stops managing.
TEST_F(FamMembers, FollowTheirPosition) {
    // The player starts as master and hands that place to Theo, who can then change the player's
    // position in the steps below.
    player.Do("given FamMaster\nsigned in\nserver set IsQuiet true\nscene Fam\ntap Tabs/Members\ntap Foot/Manage\n"
              "tap Manage/Position in Member/\"Theo\"\ntap Picks/Master\ntap Confirm\ntap MessageBox/$msg_btn_confirm\n"
              "scene Main\nnot see Menu/Fam/News");
    TheoMakesMe(SubMaster);
    player.Do("see Menu/Fam/News");
    TheoMakesMe(Normal);
    player.Do("not see Menu/Fam/News\nscene Fam\ntap Tabs/Members\nnot see Members/Notice");
    TheoMakesMe(SubMaster);
    // Managing is left open here, so that the next change of position has to end it by itself.
    player.Do("see Members/Notice\ntap Requests\nsee User/\"Mina\"\ntap Close\ntap Foot/Manage\nsee Foot/Done");
    TheoMakesMe(Normal);
    player.Do("see Foot/Manage\nnot see Foot/Done");
}

// Wherever he is: the rooms' invitations name them, for instance.
TEST_F(FamMembers, AreKnownToWhoHasBeenLetIn) {
    player.Do("given Veteran\nsigned in\nserver set IsQuiet true\nscene Fam\ntap Join in Fam/\"FastFeet\"\n"
              "tap MessageBox/$msg_btn_confirm\nscene Main");
    // Joining was only a request so far; Zuri accepts it while the player is in the main scene,
    // and the wait lets the news arrive.
    player.Do("server as Zuri Fam.FamJoinAccept {\"UserSeq\": " + std::to_string(Me()) + "}\nwait 1");
    EXPECT_EQ(NetDataManager::FamJoinNetData().MemberList.size(), 8u);
}

} // namespace
