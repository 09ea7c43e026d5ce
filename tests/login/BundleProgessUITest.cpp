/*
 * Feeds download progress into the login by hand and reads the percentage on the title. The
 * running login is stopped first, so that it can't report progress of its own.
 */
#include "client/login/LoginProcess.h"
#include "client/login/title/TitleSceneUI.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// One bar for all packages, and it never goes back.
TEST(BundleProgessUI, ShowsHowMuchIsThere) {
    Player player;
    player.Do("start Logo\nsee LoginPop");
    LoginProcess& login = LoginProcess::Instance();
    login.StopLoginProcess();
    TitleSceneUI::Instance()->ClearTitle();
    TitleSceneUI::Instance()->BundlePopupActive(/*active=*/true, 3 << 20);
    player.Do("tap Download");
    EXPECT_TRUE(login.IsWaitBundleDownLoad);
    login.OnDownloadStart();
    struct Case {
        int package;
        float rate;
        const char* shown;
    };
    // Package 1 of 4 at 0.5 gives 0.5 / 4, shown as 12%. Falling back to 0.25 would give 6%, but
    // 12% stays.
    for (const Case& c : {Case{1, 0.5f, "12%"}, {1, 0.25f, "12%"}, {2, 0, "25%"}, {4, 0.5f, "87%"}, {4, 1, "100%"}}) {
        login.OnProgress(c.package, 4, c.rate, "");
        player.Do(std::string("see \"") + c.shown + "\"");
    }
    login.OnDownloadCompleted();
    player.Do("not see BundlePopup");
}
