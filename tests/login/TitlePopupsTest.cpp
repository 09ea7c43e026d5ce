/*
 * Brings up the screens and popups of the title one after the other and takes a picture of each,
 * with no expectations of its own beyond the steps of the script. The login is stopped first, and
 * from then on the test switches every screen on and off itself. A screen is closed before the
 * next one opens, except where one is meant to lie over another.
 */
#include "client/login/AccountWithDrawPopUp.h"
#include "client/login/EmailLoginPopUp.h"
#include "client/login/LoginProcess.h"
#include "client/login/ServerInfoNetData.h"
#include "client/login/ServerQueueWaitMsgPop.h"
#include "client/login/ServerSelectUI.h"
#include "client/login/TitleSceneUI.h"
#include "client/net/NetDataManager.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

// Makes servers whose properties follow from their position with different periods, so that a
// dozen of them show many mixtures. The names repeat after nine: the tenth is Bangkok again.
std::vector<Messages::UserServerGroupInfo> Servers(int count) {
    std::vector<Messages::UserServerGroupInfo> servers;
    const char* names[] = {"Bangkok",   "Chiang Mai", "Phuket Beach Party",
                           "Ayutthaya", "Krabi",      "เชียงใหม่เมืองดนตรีและการเต้นรำ",
                           "Hat Yai",   "Udon",       "Pattaya"};
    for (int i = 0; i < count; ++i) {
        Messages::UserServerGroupInfo server;
        // The flags run through 0, 1, 2 and 3. The state is 255 for every fifth server and
        // otherwise runs from 1 to 3: the fifth, with i = 4, gets 255, and the sixth gets 5 % 3 +
        // 1 = 3.
        server.ServerGroupInfo = {.LabelFlags = static_cast<uint8_t>(i % 4),
                                  .State = static_cast<uint8_t>(i % 5 == 4 ? 255 : i % 3 + 1),
                                  .ServerGroupId = i + 1,
                                  .FriendlyName = names[i % 9],
                                  .IsEnableNewAvatar = i % 3 != 1};
        // Every fourth server gets 1 or 2 by turns, the others 0: i = 0 gives 1, i = 4 gives 2 and
        // i = 8 gives 1 again.
        server.AvatarGender = i % 4 == 0 ? 1 + i / 4 % 2 : 0;
        servers.push_back(server);
    }
    return servers;
}

TEST(TitlePopups, Look) {
    Player player;
    player.Do("start Logo\nwait for LoginPop");
    LoginProcess::Instance().StopLoginProcess(); // each screen is shown without it
    TitleSceneUI& title = *TitleSceneUI::Instance();
    title.TouchToScreen();
    player.Do("wait 1\npicture TitleTouch");
    title.ClearTitle();
    title.LoginPopupActive(true);
    player.Do("wait 1\npicture TitleLogin");
    title.LoginPopupActive(false);
    title.ProvisionPopupActive(true);
    player.Do("wait 1\ntap Service/Check\npicture TitleProvision");
    title.ProvisionPopupActive(false);
    title.PermissionPopupActive(true);
    player.Do("wait 1\npicture TitlePermission");
    title.PermissionPopupActive(false);
    title.BundlePopupActive(true, 123456789);
    // The wait after Download is short, to catch the progress before it is over.
    player.Do("wait 1\npicture TitleBundle\ntap Download\nwait 0.3\npicture TitleBundleProgress");
    title.BundlePopupActive(false, 0);
    NetDataManager::ServerInfoData().SetServerInfo(2, 1, Servers(12), false);
    ServerSelectUI::Instance()->Open();
    player.Do("wait 1\npicture TitleServers");
    // Opened over the server list, which stays open behind it and is closed after it.
    ServerQueueWaitMsgPop::Instance()->Open("กำลังรอเข้าเซิร์ฟเวอร์\nลำดับคิวของคุณ: 1234");
    player.Do("wait 1\npicture TitleQueue");
    ServerQueueWaitMsgPop::Instance()->Close();
    ServerSelectUI::Instance()->Close();
    EmailLoginPopUp::CreatePopup()->OpenPop({});
    player.Do("wait 1\npicture TitleEmail\ntap New\nwait 1\npicture TitleEmailNew\ntap Back\ntap Forgotten\nwait "
              "1\npicture TitleEmailReset\ntap Close\nwait 0.3");
    AccountWithDrawPopUp::CreatePopup()->OpenPop();
    player.Do("wait 1\npicture TitleWithDraw");
}

} // namespace
