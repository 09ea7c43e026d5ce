/*
 * Taps along with the metronome of the timing tests and checks the value that they measure, try
 * out and keep. Open brings up one test by its mode, and TapAt uses the beat of that test to tap a
 * chosen number of frames early or late. Values are kept by completing the test, while closing it
 * leaves the options as they were.
 */
#include "client/app/options/OptionDataManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/rhythm/TimingTestUIBase.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

// A player who taps when he wants to. A bar of the metronome has 60 frames.
class TimingTestUITest : public testing::Test {
protected:
    void Open(const std::string& mode) {
        player.Do("open GameTimingTestPopUp " + mode);
        test = Scenes::Find("GameTimingTestPopUp/Window/Body/Tests/" + mode)->GetComponent<TimingTestUIBase>();
    }
    // So many frames after the next bar has begun, or before it.
    void TapAt(int frame) {
        // Waiting for the middle of the bar first makes each tap belong to a new beginning of a
        // bar, even right after another tap. Frames before the beginning wrap round: -3 is frame
        // 57 of the bar that is ending.
        auto now = [&] { return static_cast<int>(std::lround(test->CurrentBeat() * 60)); };
        player.WaitUntil([&] { return now() == 30; }, "the metronome doesn't run");
        player.WaitUntil([&] { return now() == (frame + 60) % 60; }, "the metronome has stopped");
        Tap();
    }
    void Tap() {
        const RectTransform& button = test->GetObject().Find("UI/Tap")->GetRect();
        Vector2 place = Canvas::WorldToScreen(button, button.ToWorld(button.GetRectangle().Center()));
        using Kind = Input::Event::Kind;
        Input::Feed({.kind = Kind::TouchDown, .position = place});
        player.Frame();
        Input::Feed({.kind = Kind::TouchUp, .position = place});
        player.Frame();
    }
    Player player;
    Ref<TimingTestUIBase> test;
};

TEST_F(TimingTestUITest, MeasuresHowLateThePlayerTaps) {
    player.Do("given Veteran\nsigned in");
    OptionDataManager::Instance().SetOneSideJudgementControlValue(7);
    Open("OneSide");
    player.Do("picture TimingCount now");
    struct Case {
        int frame, value; // a frame is 3.33 hundredths of a second
    };
    // Two frames are 2 x 3.33 = 6.67, close to 6. Twelve would be 40, but the value is expected to
    // stop at 20 in both directions. The tolerance of 4 covers a tap that lands one frame off.
    for (Case tap : {Case{1, 3}, Case{2, 6}, Case{-2, -6}, Case{0, 0}, Case{12, 20}, Case{-12, -20}}) {
        TapAt(tap.frame);
        EXPECT_NEAR(test->ControlValue(), tap.value, 4) << "frame " << tap.frame;
    }
    int value = test->ControlValue();
    // No wait comes before this tap, so it falls into the same bar as the last one.
    Tap();
    EXPECT_EQ(test->ControlValue(), value) << "one tap counts in each bar";
    player.Do("picture TimingTest now\ntap Plus\ntap Plus");
    EXPECT_EQ(test->ControlValue(), value + 2);
    player.Do("tap Close");
    EXPECT_EQ(OptionDataManager::Instance().OneSideJudgementControlValue(), 7) << "nothing was kept";
}

// Whoever taps as late again is on the beat.
TEST_F(TimingTestUITest, TriesTheValueAndKeepsIt) {
    player.Do("given Veteran\nsigned in");
    // The second round opens with the value of the first already kept, and has to measure and
    // store a new one all the same.
    for (int late : {3, 6}) {
        Open("DanceBattle");
        TapAt(late);
        const int value = test->ControlValue();
        EXPECT_GT(value, 0);
        player.Do("tap $option_test");
        TapAt(late);
        player.Do("see Grades/Perfect\npicture TimingTried now\ntap $option_retry\ntap $option_complete");
        EXPECT_EQ(OptionDataManager::Instance().DanceBattleJudgementControlValue(), value);
    }
}

TEST_F(TimingTestUITest, MeasuresTheFallingNotesWithAButtonThatFlashes) {
    player.Do("given Veteran\nsigned in");
    Open("MaxBeat");
    TapAt(-3);
    int value = test->ControlValue();
    // Three frames early are -3 x 3.33 = -10.
    EXPECT_NEAR(value, -10, 4);
    player.Do("picture TimingFalling now\ntap $option_test");
    TapAt(-3);
    player.Do("see Grades/Perfect\ntap $option_retry\ntap $option_complete");
    EXPECT_EQ(OptionDataManager::Instance().MaxBeatJudgementControlValue(), value);
}

TEST_F(TimingTestUITest, LeavesTheSilenceOfTheLobbyAsItWas) {
    player.Do("given Veteran\nsigned in\nwait 1");
    const Ref<BGMPlayer>& music = BGMPlayer::Instance();
    ASSERT_TRUE(music->IsPlay());
    Open("DanceBattle");
    EXPECT_FALSE(music->IsPlay());
    player.Do("tap Close");
    EXPECT_TRUE(music->IsPlay());
    // Now the music is silent before the test opens, so closing it must not start what the test
    // didn't stop.
    music->OnClickPause();
    Open("DanceBattle");
    player.Do("tap Close");
    EXPECT_FALSE(music->IsPlay()) << "the player had paused it";
}

} // namespace
