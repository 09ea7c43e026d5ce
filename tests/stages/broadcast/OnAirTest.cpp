/*
 * Checks the parts of a show on air: the score sign, icons, balloons and reaction gauge of its
 * audience, how it ends, and what its viewers write. The audience tests share a fixture that
 * builds the audience from its template and work its parts by hand, while the last two tests run
 * in whole scenes. Many effects come only when a movement on the screen is over, so the tests look
 * once before that moment and once after it, and count the callbacks.
 */
#include "client/app/GameManager.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/hud/InGamePauseUI.h"
#include "client/stages/broadcast/show/chat/AIChat.h"
#include "client/stages/broadcast/show/game/BalloonUI.h"
#include "client/stages/broadcast/show/game/ScoreGaugeFill.h"
#include "client/stages/broadcast/show/game/ScoreGaugeProp.h"
#include "client/stages/broadcast/show/game/ShowDancerA_DanceBattle.h"
#include "client/stages/broadcast/show/game/ShowDancerMadi.h"
#include "client/stages/broadcast/show/game/StageGoodIconUI.h"
#include "client/stages/broadcast/show/game/StageReactionGaugeUI.h"
#include "client/stages/broadcast/show/game/StageReactionTimeUI.h"
#include "client/stages/broadcast/show/game/StageScoreGaugeUI.h"
#include "client/stages/broadcast/show/game/StageShowDancerBalloonUI.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/TextLabel.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

// The audience of the first stage, without a dance.
class AudienceTest : public testing::Test {
protected:
    AudienceTest() {
        player.Do("given Veteran\nsigned in");
        // The stage has to be set before the audience is made and its gauge initialized, because
        // the sign begins with the ClearScore of this stage.
        NetDataManager::PlayerData().ShowDancerStageId = 1;
        clearScore = CSVDataManager::SHOWDANCER.Find(1)->ClearScore;
        audience = Instantiate<StageReactionTimeUI>(*ObjectTemplate::Load("OnAir/Audience"));
        audience->ScoreGaugeUI()->Initialize();
        audience->SetEnableUI(true);
    }
    // Reads the sign as the player sees it, with its separators, so the tests compare it with
    // formatted text and not with a number.
    std::string Number() const {
        return audience->GetObject().Find("Sign/Score/Plate/Number")->GetComponent<TextLabel>()->Text();
    }

    Player player;
    Ref<StageReactionTimeUI> audience;
    int64_t clearScore = 0;
    // Counts the callbacks of one test. The framework makes a new fixture for each test, so it
    // starts at 0 every time.
    int calls = 0;
};

TEST_F(AudienceTest, CountsDownToTheEndOfTheShow) {
    StageScoreGaugeUI& gauge = *audience->ScoreGaugeUI();
    Action<void()> onClear(&gauge, [this] { ++calls; });
    EXPECT_EQ(Number(), Format("{0:n0}", clearScore));
    // The sign shows what is still missing, so points that are added make its number smaller. The
    // goal isn't reached with these 1000, and onClear has to keep quiet.
    gauge.AddScoreGauge(1000, onClear);
    player.Wait(0.4f);
    EXPECT_EQ(Number(), Format("{0:n0}", clearScore - 1000));
    EXPECT_EQ(calls, 0);
    gauge.AddScoreGauge(clearScore, onClear); // more than is missing
    EXPECT_EQ(calls, 0) << "the number runs to its end first";
    // Together with the first 1000 this is 1000 too many. The sign stops at 0 instead of going
    // below it, and onClear comes once, although it was handed over twice.
    player.Wait(0.4f);
    EXPECT_EQ(Number(), "0");
    EXPECT_EQ(calls, 1);
}

TEST_F(AudienceTest, CanCountInBlocks) {
    SceneObject& blocks = Instantiate(*ObjectTemplate::Load("Showcase/ScoreBlocks"));
    auto gauge = blocks.GetComponent<StageScoreGaugeUI>();
    auto fill = blocks.GetComponent<ScoreGaugeFill>();
    Ref<SceneObject> bar = blocks.Find("Bar"), highlight = blocks.Find("Highlight");
    gauge->Initialize();
    EXPECT_FALSE(highlight->IsActive());
    // A quarter of the score is two and a half blocks of ten. Only full blocks are shown, so the
    // gauge counts two.
    gauge->SetScoreGauge(clearScore / 4);
    fill->SetGauge(gauge->CurrentGaugeCount());
    // The bar has a fixed part of 20 and grows by up to 300: with two of ten blocks it is 20 + 60
    // = 80 wide.
    EXPECT_FLOAT_EQ(bar->GetRect().Size().x, 20 + 300 * 0.2f) << "two of ten blocks are full";
    // An empty gauge hides its bar altogether; otherwise the fixed part would still be seen.
    fill->ResetGauge();
    EXPECT_FALSE(bar->IsActive());

    highlight->GetComponent<ScoreGaugeProp>()->GaugeUp(/*isFirstGauge=*/true);
    EXPECT_TRUE(highlight->IsActive());
    // The highlight appears at once but takes a moment to reach its full height.
    player.Wait(0.5f);
    EXPECT_FLOAT_EQ(highlight->GetTransform().LocalScale().y, 1);
    highlight->GetComponent<ScoreGaugeProp>()->Blink();
    EXPECT_FALSE(highlight->Find("Shine")->IsActive());
}

TEST_F(AudienceTest, PaysForARowWhenItsFirstIconArrives) {
    Action<void()> onArrival(&*audience, [this] { ++calls; });
    // A row without icons has no first one to arrive and never pays. The row of three pays once,
    // not three times, so both rows together make one call.
    audience->GoodIconUI()->PlayGoodIconUI(0, onArrival);
    audience->GoodIconUI()->PlayGoodIconUI(3, onArrival);
    player.Wait(0.5f);
    EXPECT_EQ(calls, 0);
    player.Wait(2);
    EXPECT_EQ(calls, 1);
    // This row uses up all the icons there are. The next one gets none, and so its callback stays
    // away even after five seconds.
    audience->GoodIconUI()->PlayGoodIconUI(1000, nullptr);
    audience->GoodIconUI()->PlayGoodIconUI(1, onArrival); // none is left
    player.Wait(5);
    EXPECT_EQ(calls, 1);
}

TEST_F(AudienceTest, GivesWhatAllSponsorsSentWithTheLastBalloon) {
    std::vector<int64_t> given;
    Action<void(int64_t)> onPopped(&*audience, [&](int64_t score) { given.push_back(score); });
    StageShowDancerBalloonUI& balloons = *audience->ShowDancerBalloonUI();
    // The three sums are paid as one, 100 + 200 + 300 = 600, when the last balloon has popped.
    // Nothing has been given after 1.9 seconds, and all of it by 3.4.
    balloons.PlayShowDancerBalloon({{1, "Mina", 100}, {2, "Jun", 200}, {9, "Ploy", 300}}, 2, onPopped);
    EXPECT_EQ(audience->GetObject().GetComponentsInChildren<BalloonUI>().size(), 3);
    player.Wait(1.9f);
    EXPECT_TRUE(player.Sees("Sky/\"Ploy\""));
    EXPECT_TRUE(given.empty());
    player.Wait(1.5f);
    EXPECT_EQ(given, std::vector<int64_t>{600});
    // The balloons stay a little longer than the payment takes, so their objects are gone only
    // after another second.
    player.Wait(1);
    EXPECT_TRUE(audience->GetObject().GetComponentsInChildren<BalloonUI>().empty());

    balloons.PlayShowDancerBalloon({{1, "Mina", 100}}, 2, onPopped);
    player.Wait(1);
    balloons.ExitShowDancerBallon(); // what hasn't popped is lost
    player.Wait(4);
    // The one entry is the 600 from before; the 100 of the balloon that was sent away never came.
    EXPECT_EQ(given.size(), 1);
}

TEST_F(AudienceTest, ReadsAllNamesOnItsBalloons) {
    // One good placing could be luck, so it is tried thirty times.
    for (int i = 0; i < 30; ++i) {
        audience->ShowDancerBalloonUI()->PlayShowDancerBalloon({{1, "Mina", 100}, {2, "Jun", 200}, {3, "Ploy", 300}}, 2,
                                                               nullptr);
        std::vector<Rect> places;
        for (const Ref<BalloonUI>& balloon : audience->GetObject().GetComponentsInChildren<BalloonUI>())
            places.push_back(balloon->OverlapCheckRect());
        ASSERT_EQ(places.size(), 3);
        // Takes each pair once, as b stays below a: three pairs for three balloons. Two balloons
        // of the same size leave each other's names readable if they are at least one width apart
        // sideways or one height apart up and down.
        for (size_t a = 0; a < places.size(); ++a)
            for (size_t b = 0; b < a; ++b)
                EXPECT_TRUE(std::abs(places[a].x - places[b].x) >= places[a].width ||
                            std::abs(places[a].y - places[b].y) >= places[a].height);
        // Takes the balloons away and lets a frame pass, so that the next round finds only its own
        // three.
        audience->ShowDancerBalloonUI()->ExitShowDancerBallon();
        player.Frame();
    }
}

TEST_F(AudienceTest, IsMovedAgainEachTimeTheGaugeIsFull) {
    StageReactionGaugeUI& gauge = *audience->ReactionGaugeUI();
    gauge.onFullReactionValue.Add(&gauge, [&] {
        ++calls;
        gauge.ClearReactionGauge(2);
    });
    gauge.SetReactionGauge(0.6f);
    EXPECT_EQ(calls, 0);
    // Full means 1 or more: 1.2 and exactly 1 each count, while 0.6 didn't. The handler clears the
    // gauge while it is being set, and that must not keep it from filling again.
    gauge.SetReactionGauge(1.2f);
    gauge.SetReactionGauge(1);
    EXPECT_EQ(calls, 2);
}

// The answer to the last row can come when the show has earned enough and is over.
TEST(OnAirTest, HasNoMoreMomentsAfterItsEnd) {
    Player player;
    // The server's result is dropped, so the scene is still there after the song for the late
    // answer that is handed over below.
    player.Do("given Veteran\nsigned in\nserver drop PveIngame.ShowDancerResult\nshow 12\ndance 8");
    auto game = Scenes::FindAny<ShowDancerA_DanceBattle>();
    Scenes::FindAny<InGamePauseUI>()->OpenPop(); // in the song's last frame
    game->SetMusicState(BGMState::State_End);
    // The end of the song has to lift the pause that was opened just before it.
    EXPECT_FALSE(GameManager::Instance().IsPause());
    // The late answer is handed over directly, with a perfect judgement and a full reaction gauge.
    // Six beats would be time enough for a chat window or a judge to appear, and neither may.
    ShowDancerMadi madi;
    madi.Madi = 6;
    madi.Judgement = Judgement::Perfect;
    madi.ReactionTimeGauge = 1;
    game->RecvShowDancerJudgementPacketData(madi);
    player.Wait(game->OnceBeatTime * 6);
    EXPECT_FALSE(player.Sees("Chat/Window"));
    EXPECT_FALSE(player.Sees("Board/Judge"));
}

// Two supporters are there from the beginning, and a viewer writes about each.
TEST(OnAirTest, BringsNoLineTwiceInARow) {
    Player player;
    player.Do("signed in\nscene ShowDancerReady\nsee Chat/element");
    const Ref<ShowDancerAIChat> chat = Scenes::FindAny<ShowDancerAIChat>();
    // Stops the chat's own lines, so that the newest line is the one pushed by the test.
    chat->SetPlayChat(false);
    std::string last;
    // Two different lines in a row could be luck, so the same speaker and kind of line are tried
    // twenty times, each compared with the one before.
    for (int i = 0; i < 20; ++i) {
        chat->PushChatImmediately("Mina", ShowDancerChatType::FriendSelect, NetDataManager::PlayerData().DancerGrade);
        // New lines are added at the end, so the last child is the one just pushed.
        const SceneObject& newest = *chat->GetObject().Find("Panel/Window/Lines")->Children().back();
        const std::string text = newest.Find("Text")->GetComponent<TextLabel>()->Text();
        EXPECT_NE(text, last);
        last = text;
    }
}

} // namespace
