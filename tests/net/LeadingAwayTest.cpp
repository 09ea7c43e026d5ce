/*
 * Checks where the game leads the player when his session ends, and which message he reads. Kick
 * and CutSession hand the news straight to NetPacketChecker, without a server; the tests then let
 * frames pass until a scene shows or ask SceneLoader for its target. The title wins over another
 * target, while a closed channel leads to the lobby and leaves its message standing until then.
 */
#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetPacketChecker.h"
#include "client/player/LocalUserData.h"
#include "client/rooms/BattleConnection.h"
#include "client/rooms/GameRoomExit.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/task/TaskRunner.h"
#include "tests/app/FrameFixture.h"

using enum KickReasonResult;

static void Kick(KickReasonResult reason) {
    NetResponseData data{.Header = COMMON_MINOR::NTFKick};
    data.ReadBody(R"({"KickReason":)" + std::to_string(static_cast<int>(reason)) + "}");
    NetPacketChecker::Instance().RecvPacket(data);
}

static void CutSession() {
    NetPacketChecker::Instance().ServiceDisConnectError(NetServiceType::FrontEnd, ProtocolType::Tcp);
}
static SceneType Shown() { return GameManager::SceneCtr().CurrentScene(); }

class LeadingAwayTest : public FrameFixture {
protected:
    // It stops in that scene's first frame.
    static bool Reaches(SceneType scene) {
        // Leaves at once if the scene is already shown, and gives up after 100 frames.
        for (int i = 0; i < 100 && Shown() != scene; ++i) Frames(1);
        return Shown() == scene;
    }

    // Ends the session at four points of the way from DressUp to Result; each has to lead to the
    // title with the same message. Every round starts in DressUp, so the last lines go back there.
    static void ExpectTheTitleAtAnyMoment(void (*endSession)(), const char* messageKey) {
        struct Moment {
            const char* name;
            SceneType scene;
            int frames;
        };
        // DressUp with 1 frame is one frame after the load was asked for, with the old scene still
        // shown; 0 frames means the first frame in which a scene shows.
        for (Moment moment : {Moment{"while the old scene fades out", SceneType::DressUp, 1},
                              {"in the Loading scene's first frame", SceneType::Loading, 0},
                              {"in the new scene's first frame", SceneType::Result, 0},
                              {"while it fades in", SceneType::Result, 2}}) {
            SCOPED_TRACE(moment.name);
            SceneLoader::SceneLoad(SceneType::Result);
            ASSERT_TRUE(Reaches(moment.scene));
            if (moment.scene == SceneType::Result) FadeInOut::Instance()->FadeIn();
            Frames(moment.frames);
            endSession();
            ASSERT_TRUE(Reaches(SceneType::Title));
            Pass(1.5f);
            EXPECT_EQ(ShownMessage(), LanguageUtility::GetDescription(messageKey));
            SceneLoader::SceneLoad(SceneType::DressUp);
            ASSERT_TRUE(Reaches(SceneType::DressUp));
            Frames(2);
        }
    }
};

TEST_F(LeadingAwayTest, ALostSessionIsToldAtAnyMoment) { ExpectTheTitleAtAnyMoment(CutSession, "error_msg_tcpip"); }

// Before the game signs in again, unless he has signed out: then it doesn't.
TEST_F(LeadingAwayTest, AKickIsToldAtAnyMoment) {
    OffLineDataManager::LocalUserData.LastLoginProviderType = Provider::Guest;
    ExpectTheTitleAtAnyMoment([] { Kick(KickedByNewSession); }, "SERVER_KICK_MSG_3");
}

// One connection after the other breaks.
TEST_F(LeadingAwayTest, WhoLosesTheNetworkReadsOfItOnce) {
    // The battle connection goes first and the session two frames later, on the way already begun;
    // one message has to do for both.
    BattleConnection::OnLost(SceneType::Result);
    Frames(2);
    CutSession();
    ASSERT_TRUE(Reaches(SceneType::Title));
    Pass(1.5f);
    EXPECT_EQ(ShownMessage(), LanguageUtility::GetDescription("error_msg_tcpip"));
}

TEST_F(LeadingAwayTest, NothingLeadsOffTheWayToTheTitle) {
    // If clearing the box lets this task go on, its load of Result must not displace the title,
    // nor may the later kick.
    StartGlobalTask([]() -> Task<> {
        co_await MessageBoxUtility::AskConfirm("It is cleared with the scene");
        SceneLoader::SceneLoad(SceneType::Result);
    }());
    CutSession();
    Kick(KickedByChannelClose);
    EXPECT_TRUE(Reaches(SceneType::Title));
    EXPECT_EQ(GameManager::SceneCtr().PrevGeneralScene(), SceneType::DressUp);
}

TEST_F(LeadingAwayTest, OnlyTheTitleReplacesAnotherTarget) {
    Kick(KickedByChannelClose);
    // This load has to be ignored: after 3 seconds the kick's message still stands. The title,
    // asked for later, does take over.
    SceneLoader::SceneLoad(SceneType::Result);
    Pass(3);
    EXPECT_EQ(ShownMessage(), LanguageUtility::GetDescription("msg_kick_channel_close"));
    SceneLoader::SceneLoad(SceneType::Title);
    EXPECT_TRUE(Reaches(SceneType::Title));
}

// What the scene has asked for is refused, since his session has ended.
TEST_F(LeadingAwayTest, NoNumbersFollowHimToTheTitle) {
    SceneLoader::SceneLoad(SceneType::Result);
    ASSERT_TRUE(Reaches(SceneType::Loading));
    Kick(KickedByNewSession);
    // Counted after the kick, so that a box of its own doesn't spoil the comparison.
    const int boxes = MessageBoxUtility::RequestCount();
    NetPacketChecker::Instance().RecvPacket({.Header = MAGAZINE_MINOR::MagazineEnter, .Result = 5});
    EXPECT_EQ(MessageBoxUtility::RequestCount(), boxes);
}

// A closed channel takes its rooms and connections with it: the player reads on, and comes to the lobby.
TEST_F(LeadingAwayTest, WhoReadsWhyReadsItToTheEnd) {
    Kick(KickedByChannelClose);
    Pass(1);
    const std::string reason = ShownMessage();
    EXPECT_EQ(reason, LanguageUtility::GetDescription("msg_kick_channel_close"));
    // Neither the lost battle nor leaving the room may disturb him: the text stays, the target is
    // Main, and no load starts while he reads.
    BattleConnection::OnLost(SceneType::Result);
    GameRoomExit::LeaveRoomProcess();
    Pass(1);
    EXPECT_EQ(ShownMessage(), reason);
    EXPECT_EQ(SceneLoader::LeadingTo(), SceneType::Main);
    EXPECT_FALSE(SceneLoader::IsSceneLoad());
}

// Once: it isn't remembered from an earlier way on which he came back to his scene after a loss.
TEST_F(LeadingAwayTest, WhoSignsOutIsSentNowhereElse) {
    // Nothing of this earlier way may remain, or leaving the room below could replace the title as
    // the target.
    ASSERT_TRUE(SceneLoader::EnterAnew());
    Pass(3);
    SceneLoader::SceneLoad(SceneType::Title);
    GameRoomExit::LeaveRoomProcess();
    EXPECT_EQ(SceneLoader::LeadingTo(), SceneType::Title);
}

// The task that would fade in again has been stopped.
TEST_F(LeadingAwayTest, AKickWaitsForNoAnswerInTheDark) {
    Kick(KickedByNewSession);
    // The screen goes dark after the kick and nothing here lights it again, so the title has to
    // come without waiting for that.
    FadeInOut::Instance()->FadeOut();
    EXPECT_TRUE(Reaches(SceneType::Title));
}
