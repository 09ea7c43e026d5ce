/*
 * Plays the practice dance by touch and checks its hints, grades, score, pause and news of the
 * download. The fixture loads a scene, takes its TitleRehearsal and feeds touches at the places of
 * the pads, while the game's own clock, read in bars, tells when to press. Tests of later bars go
 * through Learn first, because the lesson in bar 4 ends with a dialogue that has to be tapped
 * away. The name of the short song is static, so it is set before a scene loads and cleared after
 * the test.
 */
#include "tests/rhythm/PracticeDance.h"
#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/login/LoginProcess.h"
#include "client/login/title/TitleRehearsal.h"
#include "client/rhythm/notes/RehearsalUtility.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/audio/Audio.h"
#include "engine/input/Input.h"
#include "engine/render/Sprite.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "tests/BuiltInFile.h"
#include "tests/Player.h"
#include "tests/app/Hum.h"

#include <gtest/gtest.h>

namespace {

// A player who can read the notes. Places in the song are bars from its beginning: 5.5 is the middle of the sixth one.
class PracticeDanceTest : public testing::Test {
protected:
    void SetUp() override {
        WriteBuiltInFile("Music/hum.wav", Hum(100, 60));
        PracticeDance::musicFileName = "hum";
    }
    void TearDown() override { PracticeDance::musicFileName.clear(); }
    void Open(const std::string& scene) {
        Scenes::Load(scene);
        player.WaitFor("Choice/Start");
        player.Wait(1.5f); // until it has faded in
    }
    void Begin(const std::string& scene = "PracticeDance") {
        Open(scene);
        game = Scenes::Find("Rehearsal")->GetComponent<TitleRehearsal>();
        player.Tap("Choice/Start");
    }
    // Runs frames until the bar and the part of it that has passed reach the given place: 4.2 is a
    // fifth into bar 4. A place that has already passed returns at once. Frames without a playing
    // song are counted over the whole test, not per call, and the tenth throws, so a song that
    // never starts can't hang the test.
    void WaitUntil(double bar) {
        while (game->CurrentMadi() + game->CurrentBeat() < bar) {
            player.Frame();
            if (game->GetMusicState() == BGMState::State_Play || ++_idleFrames < 10) continue;
            throw std::runtime_error("the song doesn't play");
        }
    }
    // The centre of the pad goes from its own rectangle to the world and from there to the screen,
    // because touches are fed in screen positions.
    Vector2 Place(const char* key) {
        const RectTransform& rect = Scenes::Find(std::string("Rehearsal/UI/Game/Board/UI/Pads/") + key)->GetRect();
        return Canvas::WorldToScreen(rect, rect.ToWorld(rect.GetRectangle().Center()));
    }
    // Down and up are fed in different frames, so that the game gets to see the pad held between
    // them.
    void Press(const char* key) {
        PutDown(key);
        player.Frame();
        Lift(key);
        player.Frame();
    }
    void PutDown(const char* key, int finger = 0) { Touch(key, /*isDown=*/true, finger); }
    void Lift(const char* key, int finger = 0) { Touch(key, /*isDown=*/false, finger); }
    void Touch(const char* key, bool isDown, int finger) {
        using Kind = Input::Event::Kind;
        Input::Feed({.kind = isDown ? Kind::TouchDown : Kind::TouchUp, .finger = finger, .position = Place(key)});
    }
    // The keys of a bar, some of them wrong, and the judge key so many bars after the right moment.
    void Dance(int bar, double late = 0, int wrong = 0) {
        auto skill = std::static_pointer_cast<const ArrowSkillInfo>(game->GetSkillInfo(bar));
        // A failed assertion leaves just this method; the test that called it goes on.
        ASSERT_TRUE(skill);
        WaitUntil(bar + 0.05);
        // Key_4 is the left pad. While wrong is above zero the comparison flips and the other pad
        // is pressed, so wrong = 2 spoils the first two keys and leaves the rest right.
        for (const A_DanceBattleNoteInfo& note : skill->NoteInfoList)
            Press((note.Key == NoteKey::Key_4) == (wrong-- > 0) ? "Pad2/Right" : "Pad2/Left");
        // The right moment is the end of the bar: for bar 10 and late = -0.09 the wait ends at
        // 10.90. The last hundredth is taken off because the wait overshoots by part of a frame
        // and the press is handled a frame later.
        WaitUntil(bar + 1 + late - 0.01);
        Press("Judge");
    }
    // Passes the lesson with a Perfect in bar 4. That one is the first of a row, which is why a
    // Perfect in bar 6 already earns more.
    void Learn() {
        Dance(4);
        player.Tap("Dialogue");
    }
    int64_t Score() {
        return Scenes::Find("Rehearsal/UI/Score/Number")->GetComponent<TextCountAnimation>()->CurrentValue();
    }
    // The one that shows.
    std::string Grade() {
        std::string grades;
        for (SceneObject* grade : Scenes::Find("Rehearsal/UI/Game/Grades/Shown")->Children()) grades += grade->Name();
        return grades.substr(0, grades.find('('));
    }
    bool Sees(const char* what) { return player.Sees(what); }

    Player player;
    Ref<TitleRehearsal> game;

private:
    int _idleFrames = 0; // in which the song hasn't begun
};

TEST_F(PracticeDanceTest, TeachesTheArrowsFirstAndThenTheJudgeKey) {
    Begin();
    WaitUntil(4.2);
    EXPECT_TRUE(Sees("NoteHint") && Sees("LeftHint"));
    auto first = std::static_pointer_cast<const ArrowSkillInfo>(game->GetSkillInfo(4));
    bool isLeft = first->GetKey(0) == NoteKey::Key_4;
    // The wrong pad comes first on purpose: it must not pass the lesson, and the right one has to
    // work afterwards.
    Press(isLeft ? "Pad2/Right" : "Pad2/Left");
    EXPECT_FALSE(RehearsalUtility::IsRehearsalNotePass);
    WaitUntil(5.2); // the same row again, though this bar has none
    Press(isLeft ? "Pad2/Left" : "Pad2/Right");
    EXPECT_TRUE(Sees("JudgeHint") && Sees("JudgeHand"));
    EXPECT_FALSE(Sees("NoteHint") || Sees("LeftHint"));

    WaitUntil(8.4); // the cursor waits at its mark, however long it takes
    Press("Judge");
    EXPECT_EQ(Grade(), "Perfect");
    EXPECT_TRUE(Sees("Dialogue"));
    // The other tests dance on even bars, so bar 10 is where a row would be due. The dialogue
    // holds it back, and bar 12 is the next chance once it is closed.
    WaitUntil(10.3);
    EXPECT_FALSE(Sees("Row")) << "no row comes while the player reads";
    player.Tap("Dialogue");
    WaitUntil(12.2);
    EXPECT_TRUE(Sees("Row"));
}

// The same at every tempo of the game's songs.
class PracticeDanceTempoTest : public PracticeDanceTest, public testing::WithParamInterface<const char*> {};
// Each name is a scene that Begin loads. Places are given in bars and not in seconds, so the same
// presses and points hold for the four of them.
INSTANTIATE_TEST_SUITE_P(Songs, PracticeDanceTempoTest,
                         testing::Values("PracticeDanceSlow", "PracticeDance", "PracticeDanceBrisk",
                                         "PracticeDanceFast"));

TEST_P(PracticeDanceTempoTest, GradesAPressByTheBeat) {
    Begin(GetParam());
    Learn();
    int64_t score = Score();
    // Checks the grade that shows and the points added since the last call. The exchange returns
    // the old score and stores the new one, so 120 means 120 more than before and not 120 in
    // total. The calls have to follow the bars in order.
    auto expect = [&](const char* grade, int64_t points) {
        EXPECT_EQ(Grade(), grade);
        EXPECT_EQ(Score() - std::exchange(score, Score()), points) << grade;
        player.Wait(1);
    };
    Dance(6);
    expect("Perfect", 120); // 100 points a key, and the second Perfect in a row
    Dance(8, 0.045);
    expect("Great", 160);
    Dance(10, -0.09);
    expect("Cool", 120);
    Dance(12, 0.15);
    expect("Bad", 108);
    Dance(14, 0, 2);
    expect("Perfect", 120); // for one right key of three
    Dance(16, 0, 3);
    expect("Miss", 0);
    // Bar 18 is left alone, so its right moment is 19.0. At 19.1 a late press could still count
    // and no grade may show; by 19.3 the bar has to be given up as a Miss.
    WaitUntil(19.1);
    EXPECT_EQ(Grade(), "") << "there is still time";
    WaitUntil(19.3);
    expect("Miss", 0); // nobody pressed anything
}

TEST_F(PracticeDanceTest, IsPlayedWithTwoThumbs) {
    Begin();
    Learn();
    int64_t score = Score();
    // Bar 6 goes by without a press. The Perfect of the lesson therefore has no successor, and the
    // two keys of bar 8 give 2 x 100 = 200 without anything extra for a row.
    WaitUntil(8.2);
    auto skill = std::static_pointer_cast<const ArrowSkillInfo>(game->GetSkillInfo(8));
    auto key = [&](int place) { return skill->GetKey(place) == NoteKey::Key_4 ? "Pad2/Left" : "Pad2/Right"; };
    ASSERT_EQ(skill->NoteCount(), 2);
    Ref<Image> look = Scenes::Find(std::string("Rehearsal/UI/Game/Board/UI/Pads/") + key(0))->GetComponent<Image>();
    // Taken before the first touch, to compare with the pad at the end.
    Shared<Sprite> released = look->GetSprite();
    // Finger 0 stays on the first key while finger 1 plays the second key and then the judge key.
    // A game that followed one finger, or waited for all of them to lift, would lose the bar.
    PutDown(key(0), 0);
    PutDown(key(1), 1);
    player.Frame();
    Lift(key(1), 1);
    WaitUntil(8.99);
    PutDown("Judge", 1); // the other thumb still rests on its key
    player.Frame();
    EXPECT_EQ(Grade(), "Perfect");
    // The first key is let go after the grade has been given. The pad must still return to its
    // released look, though its bar is over.
    Lift(key(0), 0);
    Lift("Judge", 1);
    player.Wait(1);
    EXPECT_EQ(Score() - score, 200);
    EXPECT_EQ(look->GetSprite(), released) << "it was let go after the bar";
}

TEST_F(PracticeDanceTest, GoesOnWhenTheSoundChangesItsDevice) {
    Begin();
    Learn();
    WaitUntil(7.5);
    const Ref<AudioSource>& music = SoundManager::Instance().DancingHallBGM();
    music->Stop(); // by the device that went away
    // The first call gets the event and the second one raises it, as a real change of device
    // would.
    Audio::OnDeviceChanged()();
    player.Frame();
    player.Frame();
    EXPECT_TRUE(music->IsPlaying());
    // It isn't enough that the music plays again: it has to resume where the clock of the game is,
    // within a hundredth of a second, or later presses would be graded against a shifted song.
    EXPECT_NEAR(music->PlaybackTime(), game->CurrentTime(), 0.01f);
    Dance(8);
    EXPECT_EQ(Grade(), "Perfect");
}

TEST_F(PracticeDanceTest, StandsStillWhileTheGameIsPaused) {
    Begin();
    Learn();
    WaitUntil(6.5);
    GameManager::Instance().Pause(/*tutorialPause=*/false);
    // One frame lets the pause take hold before the times are noted; after that they have to stay
    // exactly equal through five seconds.
    player.Frame();
    float time = game->CurrentTime();
    float heard = SoundManager::Instance().DancingHallBGM()->PlaybackTime();
    player.Wait(5);
    EXPECT_EQ(game->CurrentTime(), time);
    EXPECT_EQ(SoundManager::Instance().DancingHallBGM()->PlaybackTime(), heard);
    EXPECT_NEAR(heard, time, 0.1f) << "the song and its clock have to stay together";
    GameManager::Instance().UnPause();
    // The pause came at 6.5, so the keys and the judge press at 7.0 still fit into the second half
    // of bar 6.
    Dance(6);
    EXPECT_EQ(Grade(), "Perfect") << "the time for the bar stood still as well";
}

TEST_F(PracticeDanceTest, CanBeDancedAgain) {
    Begin();
    Learn();
    game->SetMusicState(BGMState::State_End);
    player.Frame();
    EXPECT_TRUE(Sees("Choice/Start"));
    EXPECT_TRUE(Sees("Score")) << "what was reached is still there";
    player.Tap("Choice/Start");
    EXPECT_EQ(Score(), 0);
    // The bars count from the beginning again, so bar 4 can be danced a second time. The row of
    // Perfects starts anew too; one carried over from the first song would earn more than 100.
    Dance(4);
    EXPECT_EQ(Score(), 100) << "each press counts once";
}

TEST_F(PracticeDanceTest, TellsHowFarTheDownloadIs) {
    Begin();
    LoginProcess& login = LoginProcess::Instance();
    // The second of four files is half done: one whole file and a half make 1.5 / 4 = 37.5%, shown
    // as 37. The next call would give 1.1 / 4 = 27.5%, and the text has to stay where it was.
    login.OnProgress(2, 4, 0.5f, "second");
    EXPECT_TRUE(Sees("\"37%\""));
    login.OnProgress(2, 4, 0.1f, "second");
    EXPECT_TRUE(Sees("\"37%\"")) << "it never goes back";
    login.OnProgress(4, 4, 1, "");
    player.Frame();
    EXPECT_TRUE(Sees("\"100%\""));
    EXPECT_FALSE(Sees("Complete")) << "what was downloaded is still being checked";
    login.OnDownloadCompleted();
    player.Frame();
    EXPECT_TRUE(Sees("Complete"));
    EXPECT_FALSE(Sees("Download"));

    game->SetMusicState(BGMState::State_End);
    player.Frame();
    EXPECT_TRUE(Sees("Complete")) << "also after the song";
    player.Tap("Complete/Enter");
    EXPECT_FALSE(Sees("Rehearsal/UI"));
    EXPECT_FALSE(SoundManager::Instance().DancingHallBGM()->IsPlaying());
    // Raising the event after the player has entered shows that the closed rehearsal has
    // unsubscribed; a listener left behind would be called here.
    login.OnProgress(1, 1, 0, ""); // nobody hears it any more
    EXPECT_TRUE(login.OnProgress.IsEmpty());
}

TEST_F(PracticeDanceTest, TheTeacherKnowsWhenTheDownloadHasEnded) {
    // The quotes around the text make it match a whole label, so the first text can't be mistaken
    // for a longer one that contains it.
    auto says = [&](const char* key) { return player.Sees('"' + LanguageUtility::GetDescription(key) + '"'); };
    Open("PracticeDance");
    EXPECT_TRUE(says("tutorial_des1"));
    LoginProcess::Instance().OnDownloadCompleted();
    player.Do("wait 0.1\npicture RehearsalDownloaded");
    EXPECT_TRUE(says("tutorial_des1_downloaded"));

    player.Do("tap Choice/Start\nwait 1");
    Scenes::FindAny<TitleRehearsal>()->SetMusicState(BGMState::State_End);
    player.WaitFor("Choice/Start");
    EXPECT_TRUE(says("tutorial_des1_downloaded")) << "also after the song";
}

TEST_F(PracticeDanceTest, TheHintAfterAWrongArrowCanBeRead) {
    constexpr int SmallestOfTheLook = 20;
    Begin();
    player.WaitFor("LeftHint");
    Ref<TextLabel> hint = Scenes::Find("Rehearsal/UI/Game/NoteHint/Text")->GetComponent<TextLabel>();
    for (LanguageType language : {LanguageType::English, LanguageType::Thai}) {
        OptionDataManager::Instance().SetLanguageType(language);
        // The text is set by hand, because no wrong arrow is pressed here and the label wouldn't
        // follow the new language by itself in this test.
        hint->SetText(LanguageUtility::GetDescription("tutorial_bubble_des2"));
        player.Do("picture RehearsalWrongArrow" + EnumName(language));
        // Both checks are needed: a long text may fit because its letters shrink too far, or keep
        // its size and run out of the bubble.
        EXPECT_GE(hint->Layout().fontSize, SmallestOfTheLook) << hint->Text();
        EXPECT_LE(hint->Layout().size.y, hint->GetObject().GetRect().Size().y) << hint->Text();
    }
}

TEST_F(PracticeDanceTest, OffersItselfAgainWhenTheSongIsNotThere) {
    Open("PracticeDance");
    // The clip has to go between opening and starting, which is why this test doesn't use Begin.
    SoundManager::Instance().DancingHallBGM()->SetClip(nullptr);
    player.Tap("Choice/Start");
    player.Wait(0.2f);
    EXPECT_TRUE(Sees("Choice/Start"));
}

} // namespace
