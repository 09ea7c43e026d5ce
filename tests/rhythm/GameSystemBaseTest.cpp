/*
 * Steps a game through its song and checks its clock: the bars it tells, its end, pauses, late
 * joins, and the delay that a player has set. TestGame writes down the calls that the base class
 * makes, and Take() returns and empties that list. The fixture writes a song whose bars last two
 * seconds, which makes the expected times easy to work out. Several tests also compare the clock
 * with the playback time of the music, because the two are kept apart and brought together again.
 * Options and the game type are global, so a test that changes them sets them back.
 */
#include "client/rhythm/GameSystemBase.h"

#include "client/app/GameManager.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/GameType.h"
#include "engine/audio/Audio.h"
#include "engine/core/Format.h"
#include "engine/task/TaskRunner.h"
#include "tests/BuiltInFile.h"
#include "tests/app/Hum.h"
#include "tests/engine/WidgetTest.h"

// Records the calls by which a game follows its song. The end and the pause are also passed to the
// base class, whose work the tests rely on, while a new bar and a missing song are only noted.
class TestGame : public GameSystemBase {
    COMPONENT(TestGame, GameSystemBase)
public:
    std::string heard;

protected:
    void ChangeMadi(int currentMadi) override { heard += Format("madi {0};", currentMadi); }
    void GameMusicEnd() override {
        heard += "end;";
        GameSystemBase::GameMusicEnd();
    }
    void GameMusicMissing() override { heard += "missing;"; }
    void GamePauseState() override {
        heard += "pause;";
        GameSystemBase::GamePauseState();
    }
};
DESCRIBE(TestGame)

namespace {

// A song of eight seconds at 120 beats a minute: four bars.
class GameSystemTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        GameManager::Instance();
        WriteBuiltInFile("Music/hum.wav", Hum(1000, 8));
        // Song 2 names a file that SetUp doesn't write, so it can be chosen but not played.
        CSVDataManager::MUSIC = CSVDictionary<int, MusicCSVData>(
            "Index,BPM,MusicFileName,IsDefaultResource\n,,,\n1,120,hum,TRUE\n2,120,lost,TRUE");
    }
    void TearDown() override {
        CSVDataManager::MUSIC = {};
        WidgetTest::TearDown();
    }
    // The step of 0.1 gets the song going but doesn't count on the clock: a test that then steps 1
    // second finds CurrentTime() at 1.
    TestGame& Begin(int song = 1, GameCategory category = GameCategory::DanceBattle) {
        TestGame& game = *SceneObject::Create("game").AddComponent<TestGame>();
        game.Initialize(song, category, Gamemode::None, KeyNoteType::None, KeyNoteDifficulty::None, 0);
        game.GameStartProcess(0, 0);
        Engine::Step(0.1);
        return game;
    }
    static std::string Take(TestGame& game) { return std::exchange(game.heard, ""); }
};

TEST_F(GameSystemTest, HasTheLengthsOfItsTempo) {
    TestGame& game = Begin();
    // At 120 beats a minute a beat lasts 0.5 seconds and a bar of four lasts 2. A bar has 1920
    // ticks, and the song of 8 seconds has four bars.
    EXPECT_FLOAT_EQ(game.OnceBeatTime, 2);
    EXPECT_FLOAT_EQ(game.DivideOnceBeatTime, 0.5f);
    EXPECT_FLOAT_EQ(game.GetTickToTime(1920), 2);
    EXPECT_FLOAT_EQ(game.JudgeMentTime(), 0.5f);
    EXPECT_FLOAT_EQ(game.JudgeMentDelayTime(), 1.75f);
    EXPECT_FLOAT_EQ(game.MusicEndTime(), 8);
}

TEST_F(GameSystemTest, CountsBarsFromTheTimesOfTheFrames) {
    TestGame& game = Begin();
    EXPECT_EQ(game.GetMusicState(), BGMState::State_Play);
    Engine::Step(1.9);
    EXPECT_EQ(Take(game), "") << "the first bar isn't told";
    // 1.9 of 2 seconds are 0.95 of a bar. That is 3.8 beats, so the current beat is at 0.8.
    EXPECT_NEAR(game.CurrentBeat(), 0.95f, 1e-5f);
    EXPECT_NEAR(game.CurrentQuarterBeat(), 0.8f, 1e-5f);
    // The clock goes from 1.9 to 6.9 seconds and passes the starts of bars 1, 2 and 3. Only the
    // bar it lands in is told.
    Engine::Step(5);
    EXPECT_EQ(Take(game), "madi 3;") << "one call for a long frame";
    EXPECT_EQ(game.CurrentMadi(), 3);
    EXPECT_NEAR(game.CurrentTime(), 6.9f, 1e-5f);
    EXPECT_NEAR(SoundManager::Instance().DancingHallBGM()->PlaybackTime(), 6.9f, 0.02f);
    // At 8.9 seconds the song is over. The same frame tells the last bar first and then the end,
    // and later frames tell nothing more.
    Engine::Step(2);
    EXPECT_EQ(Take(game), "madi 4;end;");
    EXPECT_EQ(game.GetMusicState(), BGMState::State_End);
    EXPECT_FALSE(SoundManager::Instance().DancingHallBGM()->IsPlaying());
    Engine::Step(2);
    EXPECT_EQ(Take(game), "");
}

TEST_F(GameSystemTest, IsLateByWhatThePlayerHearsLate) {
    // The options count in hundredths of a second: 25 delays the clock by 0.25 seconds and 50 by
    // 0.5. An Extreme game takes the dance battle value, a OneSide game its own.
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(25);
    OptionDataManager::Instance().SetOneSideJudgementControlValue(50);
    TestGame& game = Begin(1, GameCategory::Extreme);
    Engine::Step(0.2);
    // After 0.2 seconds the delay isn't over yet, and the clock waits at 0 instead of going below
    // it. After 1 second it shows 0.75.
    EXPECT_EQ(game.CurrentTime(), 0);
    Engine::Step(0.8);
    EXPECT_FLOAT_EQ(game.CurrentTime(), 0.75f);
    EXPECT_FLOAT_EQ(Begin(1, GameCategory::OneSide).GetCalibrationOffSetValue(), 0.5f);
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(0);
    OptionDataManager::Instance().SetOneSideJudgementControlValue(0);
}

TEST_F(GameSystemTest, StandsStillWhileTheGameIsPaused) {
    TestGame& game = Begin();
    Engine::Step(1);
    GameManager::Instance().Pause(/*tutorialPause=*/false);
    for (int i = 0; i < 5; ++i) Engine::Step(1);
    EXPECT_FLOAT_EQ(game.CurrentTime(), 1);
    float heard = SoundManager::Instance().DancingHallBGM()->PlaybackTime();
    GameManager::Instance().UnPause();
    Engine::Step(0.5);
    EXPECT_FLOAT_EQ(game.CurrentTime(), 1.5f);
    // The music stood near 1 second when the pause came, and one more frame of a second may still
    // be heard. If it ran through the five frames, it would be near 6.
    EXPECT_LT(heard, 2.1f) << "the song goes on for no more than the frame in which it was paused";

    // The game's own pause must hold the clock just as the pause of the GameManager does.
    game.GamePause();
    Engine::Step(1);
    EXPECT_FLOAT_EQ(game.CurrentTime(), 1.5f);
    game.GameUnPause();
    Engine::Step(0.5);
    EXPECT_FLOAT_EQ(game.CurrentTime(), 2);
}

TEST_F(GameSystemTest, DoesNotStartWithoutItsSong) {
    TestGame& game = Begin(2);
    EXPECT_EQ(Take(game), "missing;");
    EXPECT_EQ(game.GetMusicState(), BGMState::State_None);
}

TEST_F(GameSystemTest, CanBeJoinedLate) {
    TestGame& game = Begin();
    // Starts the same game again, 5 seconds into the song. Again the first step doesn't count, so
    // the next half second leads to 5.5. Bar 2 began at 4 seconds and isn't told, and bar 3
    // follows at 6.
    game.GameStartProcess(0, 5);
    Engine::Step(0.1);
    Engine::Step(0.5);
    EXPECT_FLOAT_EQ(game.CurrentTime(), 5.5f);
    EXPECT_EQ(Take(game), "") << "the bar has long begun";
    EXPECT_NEAR(SoundManager::Instance().DancingHallBGM()->PlaybackTime(), 5.5f, 0.02f);
    Engine::Step(0.5);
    EXPECT_EQ(Take(game), "madi 3;");
}

TEST_F(GameSystemTest, TellsItsSpeed) {
    TestGame& game = *SceneObject::Create("game").AddComponent<TestGame>();
    std::string speeds;
    auto note = [&](float speed) { speeds += Format("{0} ", speed); };
    game.AddBpmChangeCallback({&game, note});
    EXPECT_EQ(speeds, "") << "there is no song yet";
    game.Initialize(1, GameCategory::DanceBattle, Gamemode::None, KeyNoteType::None, KeyNoteDifficulty::None, 0);
    // The same note is now added a second time, after the song is known. It hears speed 1, for 120
    // beats a minute, three times in all.
    game.AddBpmChangeCallback({&game, note});
    EXPECT_EQ(speeds, "1 1 1 ");
}

// Headphones were unplugged: the device has stopped the song.
TEST_F(GameSystemTest, HearsWhenTheSoundGoesToAnotherDevice) {
    TestGame& game = Begin();
    Engine::Step(1);
    // A change of device alone isn't enough for a pause, because the music still plays. It must
    // also have stopped, as it has below.
    Audio::OnDeviceChanged()();
    Engine::Step(0.5);
    EXPECT_EQ(Take(game), "") << "the song goes on";
    SoundManager::Instance().DancingHallBGM()->Stop();
    Engine::Step(0.5);
    Engine::Step(0.1);
    // The clock has reached 2 seconds, where bar 1 begins, so the bar is told before the pause.
    EXPECT_EQ(Take(game), "madi 1;pause;");
    EXPECT_FALSE(SoundManager::Instance().DancingHallBGM()->IsPlaying());

    // In this mode the music is started again at the place of the clock: 2.1 seconds so far and
    // 0.4 more make 2.5.
    NetDataManager::GameType() = GameType::RidUvev;
    Audio::OnDeviceChanged()();
    Engine::Step(0.4);
    EXPECT_EQ(Take(game), "pause;");
    EXPECT_TRUE(SoundManager::Instance().DancingHallBGM()->IsPlaying()) << "the others go on";
    EXPECT_NEAR(SoundManager::Instance().DancingHallBGM()->PlaybackTime(), 2.5f, 0.02f);
    NetDataManager::GameType() = GameType::None;
}

TEST_F(GameSystemTest, TakesTheEndOfItsSongForNoLostDevice) {
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(25);
    TestGame& game = Begin();
    // With the delay of 0.25 seconds the clock stands at 7.55 while the music is at 7.8.
    Engine::Step(7.8);
    Take(game);
    Audio::OnDeviceChanged()();
    SoundManager::Instance().DancingHallBGM()->Stop();
    // The music would now be past its 8 seconds, but the clock is only at 7.85. The silence is the
    // normal end of the song, so no pause may be told. The next step brings the clock to 8.15 and
    // with it the end.
    Engine::Step(0.3);
    EXPECT_EQ(Take(game), "") << "the clock waits for what he hears late";
    Engine::Step(0.3);
    EXPECT_EQ(Take(game), "madi 4;end;");
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(0);
}

TEST_F(GameSystemTest, PlaysOnWhereThePlayerHearsTheClock) {
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(25);
    NetDataManager::GameType() = GameType::RidUvev;
    Begin();
    Engine::Step(2);
    const Ref<AudioSource>& music = SoundManager::Instance().DancingHallBGM();
    Audio::OnDeviceChanged()();
    music->Stop();
    Engine::Step(0.5);
    // After 2.5 seconds the clock shows 2.25. Music started there would be heard a quarter of a
    // second too late, so the delay has to be added back.
    EXPECT_NEAR(music->PlaybackTime(), 2.5f, 0.02f) << "the clock is late by what he hears late, the song isn't";
    NetDataManager::GameType() = GameType::None;
    OptionDataManager::Instance().SetDanceBattleJudgementControlValue(0);
}

TEST_F(GameSystemTest, BringsTheSongBackToItsClock) {
    TestGame& game = Begin();
    const Ref<AudioSource>& music = SoundManager::Instance().DancingHallBGM();
    auto distance = [&] { return std::abs(game.CurrentTime() - music->PlaybackTime()); };
    // The music is set behind the clock first and then ahead of it, because it must be corrected
    // both ways. The two rounds take about 6.2 seconds, so the song doesn't end in between.
    for (double lost : {0.02, -0.02}) {
        Engine::Step(0.1);
        music->SetPlaybackTime(game.CurrentTime() - lost);
        // Makes sure that the shift has really happened, or the check after 300 frames would pass
        // without any correction.
        EXPECT_GT(distance(), 0.015f);
        for (int i = 0; i < 300; ++i) Engine::Step(0.01);
        EXPECT_LT(distance(), 0.015f);
    }
}

TEST_F(GameSystemTest, ShowsTheEmoticonsForAWhile) {
    TestGame& game = Begin();
    std::string heard;
    // The text is captured by value because the parameter is gone when the action runs. The string
    // is captured by reference and must outlive the game's calls.
    auto note = [&](const char* what) { return Action<void()>::WithoutOwner([&heard, what] { heard += what; }); };
    // Opens after 1 second and closes 2 seconds later. At 0.9 nothing has happened, at 1.1 it is
    // open, and at 3.0 it hasn't closed yet.
    game.SetEmoticonChatUI(/*enable=*/true, 1, 2, note("open "), note("close "));
    Engine::Step(0.9);
    EXPECT_EQ(heard, "");
    Engine::Step(0.2);
    Engine::Step(1.9);
    EXPECT_EQ(heard, "open ");
    // This call comes before the first one has closed and replaces it, so "close " is never heard.
    game.SetEmoticonChatUI(/*enable=*/true, 0, 1, note("again "), note("end"));
    for (int i = 0; i < 4; ++i) Engine::Step(0.5);
    EXPECT_EQ(heard, "open again end") << "the first one is no longer closed";
}

TEST(GameModeUtility, CountsInBars) {
    // 5.9 seconds are 2.95 bars, so two are complete. A time before the start gives 0, not a
    // negative bar.
    EXPECT_EQ(GameModeUtility::GetMadiProgress(5.9f, 0, 2), 2);
    EXPECT_EQ(GameModeUtility::GetMadiProgress(1, 2, 2), 0);
    EXPECT_FLOAT_EQ(GameModeUtility::GetCompactCheckBeat(5, 0, 2), 0.5f);
    // 0.3 of a bar is 1.2 quarters, so the phase within the quarter is 0.2.
    EXPECT_FLOAT_EQ(GameModeUtility::GetDivideBeat(0.3f, 4), 0.2f);
    float bar = 2.4f;
    for (int i = 1; i < 50; ++i) { // a bar begins with its phase, also where numbers are rounded
        // Takes the last float below the start of bar i. Rounding may give bar i with a phase near
        // 0 or bar i - 1 with a phase near 1. Both are fine, but the two functions must agree, or
        // a bar would seem to jump.
        float time = std::nextafter(bar * i, 0.0f);
        EXPECT_EQ(GameModeUtility::GetMadiProgress(time, 0, bar),
                  i - (GameModeUtility::GetCompactCheckBeat(time, 0, bar) > 0.5f));
    }
    EXPECT_EQ(GameModeUtility::GetKeyNoteDifficulty(KeyNoteDifficulty::None), "");
    // A value outside the known types gives an empty text.
    EXPECT_EQ(GameModeUtility::GetBPMTypeDescription(static_cast<BpmType>(9)), "");
}

TEST_F(GameSystemTest, OpensAWindowInWhichANoteCanBeHit) {
    std::string heard;
    auto note = [&](const char* what) { return Action<void()>::WithoutOwner([&heard, what] { heard += what; }); };
    auto rate = Action<void(float)>::WithoutOwner([&](float rate) { heard += Format("{0:0.0#} ", rate); });
    // The rate is the time since the start divided by 0.5, so steps of 0.2 give 0.4, 0.8 and 1.2.
    // A last call with exactly 1.0 always closes the window, then comes "end", and "out" follows
    // after the further wait.
    StartGlobalTask(GameModeUtility::JudgeMentCheck(0.1f, 0.5f, 0.3f, note("start "), rate, note("end "), note("out")));
    for (int i = 0; i < 6; ++i) Engine::Step(0.2);
    EXPECT_EQ(heard, "start 0.4 0.8 1.2 1.0 end out");
    heard.clear();
    // With no lengths at all the whole course fits into one frame. The rate is told once as 1.0,
    // without a division by the zero length showing, and the empty last action is left out.
    StartGlobalTask(GameModeUtility::JudgeMentCheck(0, 0, 0, note("start "), rate, note("end "), {}));
    Engine::Step(0.2);
    EXPECT_EQ(heard, "start 1.0 end ");
}

} // namespace
