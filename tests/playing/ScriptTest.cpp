#include "tests/playing/Script.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneBase.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetworkUtility.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/device/local/Aim.h"
#include "engine/ui/CanvasGroup.h"
#include "server/GameServers.h"
#include "tests/Player.h"

#include <gtest/gtest-spi.h>

namespace {

TEST(Script, FailsWithTheLineAndTheReason) {
    Player player;
    player.Do("start Examples\ntap \"Mail\"");
    const std::pair<const char*, const char*> cases[] = {
        {"\n# nothing\ntapp Mails", "line 3, tapp Mails: there is no such command"},
        {"see \"Bob\"", "\"Bob\" doesn't appear"},
        {"see Mails/\"Shop\"", "doesn't appear"},
        {"tap \"Shop\"", "is covered by"},
        {"not see Mails", "it is on the screen"},
        {"not see $no_such_key", "no text has the key no_such_key"},
        {"wait 1 minute", "\"minute\" means nothing here"},
        {"hold Mails", "the line ends too early"},
        {"open PopNothing", "nobody has said how it is opened"},
        {"given Veteran", "started already"},
        {"see the end", "the game goes on"}};
    for (auto [script, error] : cases) {
        SCOPED_TRACE(script);
        EXPECT_NONFATAL_FAILURE(player.Do(script), error);
    }

    SnackMessageUtility::SetSnackMessage("Oops");
    EXPECT_NONFATAL_FAILURE(player.Do("not see \"Oops\""), "it is on the screen"); // though it goes by itself
}

TEST(Script, NamesTextsByTheirKeys) {
    Player player;
    player.Do("start Examples");
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescriptionFormat("title_msg_login_retry", 12));
    player.Do("see $title_msg_login_retry\nsee MessageBox/$title_msg_login_retry(12)");
    EXPECT_FALSE(player.Sees("$title_msg_login_retry(1)"));
    EXPECT_FALSE(player.Sees("$error_msg_waiting_number"));
}

TEST(Script, TakesPicturesOfWhatHasComeToRest) {
    Player player;
    player.Do("start Examples\npicture ExampleScene");
    EXPECT_FALSE(FadeInOut::Instance()->IsFade() || FadeInOut::Instance()->IsFading());
    player.Do("tap \"Mail\"");
    Ref<SceneObject> window = Aim::FindActive("PopExampleMail/Window").at(0);
    EXPECT_LT(window->GetComponent<CanvasGroup>()->Alpha(), 1);
    player.WaitForRest();
    EXPECT_EQ(window->GetComponent<CanvasGroup>()->Alpha(), 1);
    EXPECT_EQ(window->GetTransform().LocalScale(), Vector3(1, 1, 1));
}

TEST(Script, RestartsWithNothingButWhatLasts) {
    const DateTime begin = DateTime::UtcNow();
    ASSERT_TRUE(Player::PlayEarlier([](Player& player) { player.Do("given Veteran\nsigned in\nwait 120"); }));
    EXPECT_FALSE(LoginProcess::isAllDone);
    EXPECT_GT(DateTime::UtcNow(), begin.AddSeconds(120));
    Player player;
    player.Do("signed in");
    EXPECT_EQ(SceneBase::Current()->GetSceneType(), SceneType::Main);
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "Veteran");
}

TEST(Script, FailsWhenARunBeforeARestartDoes) {
    EXPECT_NONFATAL_FAILURE(Player::PlayEarlier([](Player&) { std::_Exit(EXIT_FAILURE); }), "before the restart");
}

TEST(Script, PlaysAgainstAGateInRealTime) {
    GameServers servers({.contentFolder = KIVENDO_DOWNLOADS});
    Player player(servers.GateAddress());
    player.Frame();
    const auto begin = std::chrono::steady_clock::now();
    player.Do("wait 0.5");
    EXPECT_GE(std::chrono::steady_clock::now() - begin, std::chrono::milliseconds(450));
    player.Do("signed in");
    EXPECT_EQ(NetworkUtility::GateURI(), servers.GateAddress());
    EXPECT_NONFATAL_FAILURE(player.Do("server kick 3"), "only local servers take commands");
}

} // namespace
