/*
 * Tests the script language by playing short scripts in the game and looking at the client's state
 * or at the failure they cause. Most tests make a Player, bring it to a screen with "start
 * Examples" or "signed in", and go on from there. Failures are expected through gtest's
 * EXPECT_NONFATAL_FAILURE, since a line that can't be done adds a failure instead of throwing.
 * Some tests first play a run that ends before their own player starts, to see what outlasts it.
 */
#include "tests/playing/Script.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/login/LoginProcess.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetworkUtility.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/core/Clock.h"
#include "engine/device/local/Aim.h"
#include "engine/ui/CanvasGroup.h"
#include "protocol/Session.h"
#include "server/GameServers.h"
#include "tests/MakeObject.h"
#include "tests/Noon.h"
#include "tests/playing/Opener.h"
#include "tests/playing/Pace.h"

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
        {"tap Gift in \"Mina\"", "say which object shows the text"},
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
    // The text is made with the argument 12. The key alone finds it, as does the key with (12),
    // but not the key with (1) or another key.
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescriptionFormat("title_msg_login_retry", 12));
    player.Do("see $title_msg_login_retry\nsee MessageBox/$title_msg_login_retry(12)");
    EXPECT_FALSE(player.Sees("$title_msg_login_retry(1)"));
    EXPECT_FALSE(player.Sees("$error_msg_waiting_number"));
}

TEST(Script, TakesNoPartOfANumberForIt) {
    Player player;
    player.Do("start Examples");
    MessageBoxUtility::MessageBoxConfirm("Lv.12 has 51,000 den, 7 of 7.5.");
    player.WaitFor("MessageBox/Box");
    player.WaitForRest();
    // The 7 is found because it stands alone in "7 of", and 7.5 although a full stop follows it.
    for (std::string words : {"12", "has 51,000", "7", "7.5"}) EXPECT_TRUE(player.Sees('"' + words + '"')) << words;
    // Each of these would cut a number: "1,000" is the end of 51,000, "51" its beginning, and "of
    // 7" goes on as 7.5.
    for (std::string words : {"Lv.1", "2 has", "1,000", "000", "51", "of 7"})
        EXPECT_FALSE(player.Sees("MessageBox/\"" + words + '"')) << words;
}

TEST(Script, FindsAPartOfOneRowAmongMany) {
    // The row is named by a text in it, and "in" limits the search to that row. The gift that the
    // second line finds must therefore not be found in the row of the question.
    Player().Do(R"(start Examples
        tap "Mail"
        see Mail/Gift
        see Sender in Mail/"Are you coming tonight?"
        not see Gift in Mail/"Are you coming tonight?"
        not see "Mina" in Mail/"Welcome"
        hold Icon in Mail/"Are you coming tonight?" 0.1
        see "We meet at nine.")");
}

TEST(Script, LeavesAloneWhatAListHasScrolledAway) {
    Player player;
    player.Do("start Examples");
    // The list is 100 high and cuts off what goes beyond it, while Far lies 200 further down. It
    // is active all the same, so the test shows that being active isn't enough to be seen or
    // tapped.
    MakeObject("<Rect name='Screen' style='screen'><Rect name='List' size='400 100'><Image/><RectMask/>"
               "<Rect name='Near' style='button' Label.text='Ann'/>"
               "<Rect name='Far' style='button' position='0 -200' Label.text='Bob'/></Rect></Rect>");
    player.Do("see \"Ann\"\ntap Near\nnot see \"Bob\"");
    EXPECT_NONFATAL_FAILURE(player.Do("tap Far"), "doesn't appear");
}

TEST(Script, GoesToASceneByItsOpener) {
    // The table keeps the entry when this object is gone, so the name stays taken for the rest of
    // the process.
    const Opener opener("Title", [](Player&, Words& words) {
        // Takes the 20 from "scene Title 20" and loads the scene after that many seconds. The
        // command has to wait for the arrival and not just for the opener to return.
        Tween::DelayedCall(&*SceneBase::Current(), words.TakeNumber(),
                           [] { SceneLoader::SceneLoad(SceneType::Title); });
    });
    Player player;
    player.Do("signed in");
    const double begin = Clock::RealTime();
    player.Do("scene Title 20");
    EXPECT_EQ(SceneBase::Current()->GetSceneType(), SceneType::Title);
    // More than the delay must have passed on the game's clock, which shows that the opener ran
    // with its argument.
    EXPECT_GT(Clock::RealTime() - begin, 20);
    EXPECT_FALSE(FadeInOut::Instance()->IsFade());
}

TEST(Script, KeepsTheClientInStepWithSkippedTime) {
    // The day skipped here has to carry over into the run below.
    ASSERT_TRUE(Player::PlayEarlier([](Player& player) { player.Do("server skip 1d"); }));
    Player player;
    // The days add up: 1 from the earlier run, then 2 more make 3.
    for (auto [script, days] : {std::pair{"signed in", 1}, {"server skip 2d\nwait 40", 3}}) {
        player.Do(script);
        // A hundredth of a day is about 14 minutes, which leaves room for the time played, such as
        // the 40 seconds. The next check is the strict one: client and server may differ by 0.2
        // seconds.
        EXPECT_NEAR((NetDataManager::ServerTime() - Noon).TotalDays(), days, 0.01) << script;
        EXPECT_NEAR((NetDataManager::ServerTime() - player.GetPace().Servers().Clock().Now()).TotalSeconds(), 0, 0.2);
    }
    player.Do("not see MessageBox/Box");
}

// However busy the machine is, a room full of people must play alike in every run.
TEST(Script, HearsEveryNoticeAndAnswerInTheFrameInWhichItIsDue) {
    Player player;
    player.Do("signed in");
    player.Do("server set IsQuiet true"); // nobody else says anything
    int heard = 0;
    // Counts all packets, whatever they hold, so anything else the servers sent would upset the
    // numbers below.
    NetPacketChecker::Instance().onPacketRecv.Add(&*SceneBase::Current(), [&](PacketHeader, int) { ++heard; });
    auto pingFiveTimes = [](Caller& caller) {
        const Messages::PingCheckNtf ping{.NetServiceType = static_cast<uint8_t>(NetServiceType::FrontEnd)};
        for (int i = 0; i < 5; ++i) caller.Notify(caller.World.FindByNick("Newcomer")->UserSeq(), ping);
    };
    std::vector<int> frames;
    for (int frame = 0; frame < 20; ++frame) {
        player.GetPace().Servers().Act(0, [&](Caller& caller) { caller.After(0, pingFiveTimes); });
        player.Frame();
        // Takes the count and sets it back to 0, so each entry stands for one frame.
        frames.push_back(std::exchange(heard, 0));
    }
    // Five pings arrive in each frame. From the second on, five answers to the replies of the
    // frame before join them, which makes 10; the first has no frame before it and gets 5.
    std::vector<int> expected(20, 10); // with the answers to what the client has replied in the frame before
    expected.front() = 5;
    EXPECT_EQ(frames, expected);
}

TEST(Script, TakesPicturesOfWhatHasComeToRest) {
    Player player;
    player.Do("start Examples\npicture ExampleScene");
    // The picture must have waited until the fade was over, not merely begun.
    EXPECT_FALSE(FadeInOut::Instance()->IsFade() || FadeInOut::Instance()->IsFading());
    player.Do("tap \"Mail\"");
    Ref<SceneObject> window = Aim::FindActive("PopExampleMail/Window").at(0);
    // Right after the tap the window is still appearing. Without this check the ones after
    // WaitForRest would prove nothing.
    EXPECT_LT(window->GetComponent<CanvasGroup>()->Alpha(), 1);
    player.WaitForRest();
    EXPECT_EQ(window->GetComponent<CanvasGroup>()->Alpha(), 1);
    EXPECT_EQ(window->GetTransform().LocalScale(), Vector3(1, 1, 1));
}

TEST(Script, RestartsWithNothingButWhatLasts) {
    ASSERT_TRUE(Player::PlayEarlier([](Player& player) { player.Do("given Veteran\nsigned in\nwait 120"); }));
    // The earlier run has signed in, yet its static state must not show here.
    EXPECT_FALSE(LoginProcess::isAllDone);
    Player player;
    // The clock goes on where the earlier run stopped, at least 120 seconds after its start,
    // instead of beginning at noon again.
    EXPECT_GT(DateTime::UtcNow(), Noon.AddSeconds(120));
    player.Do("signed in");
    EXPECT_EQ(SceneBase::Current()->GetSceneType(), SceneType::Main);
    // No account is named in this run, so the name can only come from what the earlier one saved.
    EXPECT_EQ(OffLineDataManager::LocalUserData.LastLoginID, "Veteran");
}

TEST(Script, FailsWhenARunBeforeARestartDoes) {
    // The exit ends the earlier run but not this test, which gets to see it as a failure.
    EXPECT_NONFATAL_FAILURE(Player::PlayEarlier([](Player&) { std::_Exit(EXIT_FAILURE); }), "before the restart");
}

TEST(Script, PlaysAgainstAGateInRealTime) {
    // These servers belong to the test. The player gets just their address and treats them as
    // foreign, so time is real and server commands are refused at the end.
    GameServers servers({.contentFolder = KIVENDO_DOWNLOADS});
    Player player(servers.GateAddress());
    const auto begin = std::chrono::steady_clock::now(); // a frame lasts as long as the one before has taken
    player.Frame();
    player.Do("wait 0.5");
    // Leaves 50 milliseconds of slack on the wait of 500.
    EXPECT_GE(std::chrono::steady_clock::now() - begin, std::chrono::milliseconds(450));
    player.Do("signed in");
    EXPECT_EQ(NetworkUtility::GateURI(), servers.GateAddress());
    EXPECT_NONFATAL_FAILURE(player.Do("server kick 3"), "only local servers take commands");
}

} // namespace
