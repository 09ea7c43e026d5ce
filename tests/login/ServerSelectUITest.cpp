/*
 * Fills the server list with invented servers to check which text a label or a state brings, and
 * then plays a change of server to see when the player's own macro sentences are dropped. The
 * first test stops the login and feeds the window itself, through the server data that the window
 * shows. The second goes through the whole login and changes the server from the touch screen.
 */
#include "client/login/servers/ServerSelectUI.h"
#include "client/app/language/LanguageUtility.h"
#include "client/login/LoginProcess.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/MacroChatData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

using LanguageUtility::GetDescription;
using Messages::UserServerGroupInfo;

// What the local servers never say.
TEST(ServerSelectUI, TellsEverythingAboutAServer) {
    Player player;
    player.Do("start Logo\nsee LoginPop");
    LoginProcess::Instance().StopLoginProcess();
    // Closes the window before the servers are replaced, so that each call shows its own list, and
    // tells whether the text of the key is then on the screen.
    auto shows = [&](const std::string& name, const UserServerGroupInfo& server, const std::string& key) {
        ServerSelectUI::Instance()->Close();
        // Seven copies that differ only in their number, 1 to 7: the text is there whichever of
        // them is in view.
        std::vector<UserServerGroupInfo> servers(7, server);
        for (int i = 0; i < 7; ++i) servers[i].ServerGroupInfo.ServerGroupId = i + 1;
        NetDataManager::ServerInfoData().SetServerInfo(1, 0, servers, /*isBeginner=*/true);
        ServerSelectUI::Instance()->Open();
        player.Do("picture Server" + name);
        return player.Sees('"' + GetDescription(key) + '"');
    };
    using Label = Messages::ServerGroupInfo::Label;
    using State = AppGroupOpenState;
    const std::string longName = "เมืองแห่งดนตรีและการเต้นรำที่ไม่เคยหลับใหล";
    EXPECT_TRUE(
        shows("New", {{.LabelFlags = Label::New, .State = State::Step1, .FriendlyName = "Nova"}}, "title_server_new"));
    EXPECT_TRUE(shows("Recommended",
                      {{.LabelFlags = Label::New | Label::Recommend, .State = State::Step2, .FriendlyName = longName}},
                      "title_server_recommend"));
    // The servers of the last call carry both flags, so the recommendation has to take the place
    // of the other label.
    EXPECT_FALSE(player.Sees('"' + GetDescription("title_server_new") + '"'));

    EXPECT_TRUE(shows("Closed", {{.State = State::Step0, .FriendlyName = "Nova"}, GenderType::F}, "server_status_4"));
    // The refusal mustn't close the window, as the player has to choose another server there.
    player.Do("tap Enter\nsee $msg_server_error\ntap Confirm\nwait until gone MessageBox/Box");
    EXPECT_TRUE(ServerSelectUI::Instance()->IsOpen());

    NetDataManager::ServerInfoData().IsQcServers = true; // the login has chosen already
    // The list still holds the closed servers, but with the flag set the same tap gets through.
    player.Do("tap Enter\nnot see ServerSelectUI/Group");
    EXPECT_FALSE(ServerSelectUI::Instance()->IsOpen());
}

TEST(ServerSelectUI, TakesHisSentencesOnlyFromWhoIsLetInElsewhere) {
    Player player;
    player.Do("given Veteran\nserver set Groups 6\nstart Logo\ntap \"Neon\"\ntap Download\ntap Choice/Return\n"
              "see TouchToScreen/Text");
    MacroChatData& macros = OffLineDataManager::MacroChatData;
    const int macro = macros.MacroChatList().front().MacroIndex;
    macros.ChangeMacroChatData(macro, "Dance with me!");
    macros.MacroConfirm();
    macros.Save();
    // With the queue he cancels before Aurora lets him in, and returns to Neon: the sentence has
    // to survive that.
    player.Do("server set WaitCount 3\ntap Change\ntap \"Aurora\"\ntap $msg_btn_cancel\nserver set WaitCount 0\n"
              "tap \"Neon\"\nsee TouchToScreen/Text");
    EXPECT_EQ(macros.GetMacroChatInfo(macro)->MacroText, "Dance with me!");
    // No queue this time, so he really arrives at Aurora, and the sentence is gone.
    player.Do("tap Change\ntap \"Aurora\"\nsee TouchToScreen/Text");
    EXPECT_NE(macros.GetMacroChatInfo(macro)->MacroText, "Dance with me!");
}
