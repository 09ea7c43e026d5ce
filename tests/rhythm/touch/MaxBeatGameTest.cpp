/*
 * Plays charts written by the tests in the real game scene and checks the grades, the reports and
 * what is seen. Begin or BeginChart writes the chart and the tables and starts the game with a
 * component that records instead of sending. From there the tests go by the song's time: GoTo runs
 * frames up to a moment, and Finger feeds a touch and runs the frame that handles it. At 120 beats
 * a minute 960 ticks are a second, so tick 1920 is at 2.0, where the second bar begins.
 */
#include "client/app/GameManager.h"
#include "client/data/CSVDataManager.h"
#include "client/rhythm/touch/MaxBeatNoteBase.h"
#include "engine/content/Content.h"
#include "engine/core/Format.h"
#include "engine/device/local/KeyFingers.h"
#include "engine/render/SpriteRenderer.h"
#include "tests/BuiltInFile.h"
#include "tests/app/Hum.h"
#include "tests/engine/WidgetTest.h"
#include "tests/rhythm/touch/MaxBeatFingers.h"

#include <gmock/gmock.h>

// Writes down what it would tell the servers.
class TestMaxBeat : public MaxBeatGameSystem {
    COMPONENT(TestMaxBeat, MaxBeatGameSystem)
public:
    // The names of the grades in the order they came, each followed by a space.
    std::string judged;
    std::vector<std::pair<TouchMadi, std::vector<MaxBeatJudgeMentInfo>>> reports;
    using MaxBeatGameSystem::EnableNotes;

protected:
    void NoteJudged(const MaxBeatJudgeMentInfo& info) override { judged += EnumName(info.Judgement) + " "; }
    void ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) override {
        reports.emplace_back(madi, notes);
    }
};
DESCRIBE(TestMaxBeat)

namespace {

using enum MaxBeatInputKeyType;

// At 120 beats a minute, so that a tick of a chart is the same in its times and in its lengths.
class MaxBeatGameTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        GameManager::Instance();
        Instantiate(*ObjectTemplate::Load("App/Cameras"));
        WriteBuiltInFile("Music/hum.wav", Hum(1000, 30));
        CSVDataManager::MAXBEAT_MUSIC = CSVDictionary<int, MaxBeatMusicCSVData>(
            "MusicIndex,IsView,IsDefaultResource,Folder,ChartFileName\n,,,,\n1,TRUE,TRUE,hum,hum");
    }
    void TearDown() override {
        // The tables are static and would otherwise keep their rows for the next test.
        CSVDataManager::MUSIC = {};
        CSVDataManager::MAXBEAT_MUSIC = {};
        WidgetTest::TearDown();
    }
    void Begin(const std::string& rows, KeyNoteType keys = KeyNoteType::Key_4, double bpm = 120) {
        BeginChart("Index,StartMidiPosition,Length,NoteKey,NoteKeyType,NoteType,SlideNoteType,MoveLongNotePath\n"
                   ",,,,,,,\n" +
                       rows,
                   keys, bpm);
    }
    void BeginChart(const std::string& chart, KeyNoteType keys, double bpm) {
        // The name says Hard for whatever chart comes in, since Initialize below asks for Hard.
        // The two hums agree with the row that SetUp puts into MAXBEAT_MUSIC.
        WriteBuiltInFile("Chart/Maxbeat/hum/hum_" + EnumName(keys) + "_Hard.csv", chart);
        CSVDataManager::MUSIC = CSVDictionary<int, MusicCSVData>(
            Format("Index,BPM,MusicFileName,IsDefaultResource,StartMadi,EndMadi\n,,,,,\n1,{0},hum,TRUE,2,12", bpm));
        // The real game, with another component in the place of that of rooms.
        std::string text = Content::ReadBytes("GameMode/MaxBeat/RidUvev_MaxBeat.xml");
        // 19 is the length of the name that is replaced. The new name doesn't contain the old one,
        // so the search comes to an end.
        for (size_t at; (at = text.find("MaxBeat_DanceBattle")) != std::string::npos;)
            text.replace(at, 19, "TestMaxBeat");
        // If the template loses one of these attributes, find gives npos and erase throws, so that
        // the test stops here.
        for (std::string_view part : {" _ridUvevScoreUI=\"Scores\"", " _maxPerfectComboUI=\"MaxPerfect\""})
            text.erase(text.find(part), part.size());
        SceneObject& object = MakeObject(text);
        game = object.GetComponent<TestMaxBeat>();
        game->Initialize(1, GameCategory::MaxBeat, Gamemode::None, keys, KeyNoteDifficulty::Hard, 0);
        game->SetStartEnableUI();
        game->GameStartProcess(0, 0);
        Frames(1);
    }
    static std::string ReadChart(const std::string& path) {
        for (const std::string& folder : Files::ContentFolders())
            if (std::optional<std::string> text = Files::Read(folder + path)) return *text;
        return "";
    }
    // Stops at the first frame that is no more than 0.01 before the time. For a time that has
    // passed it runs no frame, so a touch at time 0 is fed at once.
    void GoTo(double time) {
        while (game->CurrentTime() + 0.01 < time) Frames(1);
    }
    MaxBeatInputObject& Button(MaxBeatInputKeyType key) {
        for (const auto& button : game->GetObject().GetComponentsInChildren<MaxBeatInputObject>())
            if (button->InputKeyType() == key) return *button;
        throw std::runtime_error("there is no such button");
    }
    // What a finger does beside the middle of a button, or `way` from there, at that time of the song.
    void Finger(Kind kind, MaxBeatInputKeyType key, double time, Vector3 way = {}) {
        GoTo(time);
        // The place is looked up after the wait, since the button may have moved meanwhile.
        MaxBeatFingers::Feed(kind, 0, MaxBeatFingers::PlaceOn(*game, key) + way);
        Frames(1);
    }
    void Down(MaxBeatInputKeyType key, double time) { Finger(Kind::TouchDown, key, time); }
    void Up(MaxBeatInputKeyType key, double time) { Finger(Kind::TouchUp, key, time); }
    // Empties the record, so that each check sees what has come since the last one.
    std::string TakeJudged() { return std::exchange(game->judged, ""); }

    Ref<TestMaxBeat> game;
};

TEST_F(MaxBeatGameTest, GradesATapByItsDistanceFromTheBeat) {
    std::string rows;
    for (int note = 1; note <= 8; ++note) rows += Format("{0},{1},0,Key_Z,ShortNote,Normal,None,\n", note, note * 1920);
    Begin(rows);
    EXPECT_FLOAT_EQ(game->GetReadyStartUITime(), 0);
    struct Case {
        double late;
        const char* grade;
    };
    int note = 0;
    for (Case tap : {Case{0, "Perfect "}, Case{0.04, "Perfect "}, Case{-0.04, "Perfect "}, Case{0.08, "Great "},
                     Case{-0.1, "Cool "}, Case{0.14, "Bad "}, Case{-0.2, ""}}) {
        // The fifth tap, 0.1 early, is at 5 * 2 - 0.1 = 9.9. Its finger goes up at 10.3, well
        // before the next note at 12.
        Down(Key_Z, ++note * 2 + tap.late);
        EXPECT_EQ(TakeJudged(), tap.grade) << tap.late;
        Up(Key_Z, note * 2 + 0.3);
    }
    // Note 7 at 14.0 was touched at 13.8, which brought no grade. Its Miss comes when the time for
    // touching it is over.
    GoTo(14.3);
    EXPECT_EQ(TakeJudged(), "Miss ") << "it was touched too early";
    ASSERT_EQ(game->reports.size(), 3u) << "in the bars 2, 4 and 6";
    EXPECT_EQ(game->reports[0].first.JudgementMadi, 2);
    EXPECT_EQ(game->reports[0].second.size(), 1u) << "the second note is hit just now";
    // These are note 2, judged at 4.04, and note 3, judged at 5.96. Note 4 is judged at 8.08,
    // after bar 4 has ended at 8.0.
    EXPECT_EQ(game->reports[1].second.size(), 2u);
    EXPECT_FALSE(game->reports[0].first.IsMissJudge);
}

TEST_F(MaxBeatGameTest, HoldsUntilTheEndThatIsLetGoOrSlidOff) {
    // The notes last from 2 to 3, 4 to 5, 6 to 7 and 8 to 9 seconds, and each brings two grades,
    // one for its start and one for its end.
    Begin("1,1920,960,Key_Z,LongNote,Normal,None,\n2,3840,960,Key_Z,LongNote,Slide,Up,\n"
          "3,5760,960,Key_Z,LongNote,Normal,None,\n4,7680,960,Key_Z,LongNote,Normal,None,");
    Down(Key_Z, 2);
    Up(Key_Z, 3);
    EXPECT_EQ(TakeJudged(), "Perfect Perfect ");
    Down(Key_Z, 4);
    Finger(Kind::TouchMove, Key_Z, 4.5, {0, 2, 0}); // the finger may wander
    Finger(Kind::TouchMove, Key_Z, 5, {0, 2.1f, 0});
    EXPECT_EQ(TakeJudged(), "Perfect ");
    // The 2.1 gone up to the end brought no grade; the 0.9 from there to 3 is the slide.
    Finger(Kind::TouchMove, Key_Z, 5.02, {0, 3, 0});
    EXPECT_EQ(TakeJudged(), "Perfect ");
    Up(Key_Z, 5.1);
    Down(Key_Z, 6);
    Up(Key_Z, 6.4);
    GoTo(7.3);
    EXPECT_EQ(TakeJudged(), "Perfect Miss ") << "let go too early";
    Down(Key_Z, 8);
    Up(Key_Z, 8.3);
    Down(Key_Z, 8.5); // taken up again
    Up(Key_Z, 9);
    EXPECT_EQ(TakeJudged(), "Perfect Perfect ");
    // The report of bars 5 and 6 comes at 12.0, and the last hold lies in bar 5.
    GoTo(12.1);
    int ticks = 0;
    for (const auto& [madi, notes] : game->reports)
        for (const MaxBeatJudgeMentInfo& note : notes)
            if (note.JudgementType == MaxBeatJudgementType::Long) ticks += note.Length;
    // The third hold lasted 0.4 seconds, which makes 3 whole eighths. The fourth lasted 0.3 and,
    // after the gap, 0.5, which makes 2 and 4.
    EXPECT_EQ(ticks, 8 + 8 + 3 + 2 + 4) << "an eighth of a second each";
}

// As while the audience of a show has its moment.
TEST_F(MaxBeatGameTest, ComesBackWithoutWhatWasShownBefore) {
    Begin("1,1920,0,Key_Z,ShortNote,Normal,None,\n2,9600,0,Key_Z,ShortNote,Normal,None,");
    auto shown = [&] {
        std::string names;
        const SceneObject& run = *game->GetObject().Find("Screen/Combo/Group");
        for (const Ref<SceneObject>& effect :
             {run.Find("Grade"), run.Find("Run"), Button(Key_Z).GetObject().Find("TapLight")})
            if (effect->IsActive()) names += effect->Name() + " ";
        return names;
    };
    Down(Key_Z, 2);
    EXPECT_EQ(shown(), "Grade Run TapLight ");
    game->EnableNotes(false);
    Frames(1);
    game->EnableNotes(true);
    Frames(1);
    EXPECT_EQ(shown(), "");
}

TEST_F(MaxBeatGameTest, LeadsTheFingerToAnotherLane) {
    // The path is quoted because it holds a comma. It leads the button from one lane to the other
    // while the note is held, and the slide comes at the end.
    Begin("1,1920,960,Key_Z,LongNote,Slide,Up,\"Key_Z,Key_X\"");
    MaxBeatInputObject& button = Button(Key_Z);
    // Read before the note begins, as the button itself moves along the path and has to be back at
    // home in the end.
    Vector3 home = button.GetTransform().Position(), goal = Button(Key_X).GetTransform().Position();
    auto staysBehind = [&] {
        for (SceneObject* note : game->GetObject().Find("Falling/Notes")->Children())
            if (note->IsActive() && (note->GetTransform().Position() - home).Length() < 0.01f) return true;
        return false;
    };
    GoTo(1.9);
    EXPECT_FALSE(staysBehind());
    Down(Key_Z, 2);
    while (game->CurrentTime() < 2.97f) Finger(Kind::TouchMove, Key_Z, 0); // it follows the button
    EXPECT_LT((button.GetTransform().Position() - goal).Length(), 0.1f);
    EXPECT_TRUE(staysBehind());
    EXPECT_EQ(TakeJudged(), "Perfect ") << "the way itself is no slide";
    Finger(Kind::TouchMove, Key_Z, 3, {0, 1, 0});
    EXPECT_EQ(TakeJudged(), "Perfect ");
    EXPECT_EQ(button.GetTransform().Position(), home);
}

TEST_F(MaxBeatGameTest, IsPlayedWithKeysAtADesk) {
    Begin("1,1920,0,Key_Z,ShortNote,Normal,None,\n2,3840,0,Key_N,ShortNote,Slide,Up,");
    Input::SetMultiTouch(true);
    Make("<Rect name='widget' position='0 200' size='100 100'><Image/></Rect>");
    Tap("widget"); // and the mouse stays there
    KeyFingers keys;
    GoTo(2);
    keys.Press(KeyCode::Z);
    Frames(1);
    EXPECT_EQ(TakeJudged(), "Perfect ");
    keys.Release(KeyCode::Z);
    GoTo(3.9);
    keys.Press(KeyCode::N);
    // The key alone puts a finger down; the slide, and with it the grade, comes with the arrow
    // key.
    GoTo(4);
    EXPECT_EQ(TakeJudged(), "");
    keys.Press(KeyCode::Up);
    Frames(1);
    EXPECT_EQ(TakeJudged(), "Perfect ");
}

TEST_F(MaxBeatGameTest, SkipsWhatItsLanesCantShow) {
    // All six notes lie at 2.0 seconds, and five can't be shown: a path of one lane, no key, a
    // path to a lane that isn't there with two keys, no type, and a key outside the two lanes. A
    // single Miss says that the first alone was kept.
    Begin("1,1920,0,Key_Z,ShortNote,Normal,None,\n2,1920,960,Key_X,LongNote,Normal,None,Key_X\n"
          "3,1920,0,None,ShortNote,Normal,None,\n4,1920,960,Key_X,LongNote,Normal,None,\"Key_X,Key_M\"\n"
          "5,1920,0,Key_X,None,Normal,None,\n6,1920,0,Key_N,ShortNote,Normal,None,\n",
          KeyNoteType::Key_2);
    GoTo(2.3);
    EXPECT_EQ(TakeJudged(), "Miss ");
    GoTo(4.1);
    ASSERT_FALSE(game->reports.empty());
    EXPECT_TRUE(game->reports[0].first.IsMissJudge);
}

TEST_F(MaxBeatGameTest, RestsAfterTheFinish) {
    Begin("1,5760,0,Key_Space,ShortNote,Finish,None,");
    GoTo(4.9);
    EXPECT_TRUE(Button(Key_Space).GetObject().IsActive());
    Down(Key_Space, 6); // where the thumbs are
    EXPECT_EQ(TakeJudged(), "Perfect ");
    GoTo(8.1);
    // The report of bar 2 comes too, though no note lies before it; the finish at 6.0 is in bar 4.
    ASSERT_EQ(game->reports.size(), 2u);
    EXPECT_TRUE(game->reports[1].first.HasFinishNote);
    GoTo(14.1);
    // Found by its path, as Button searches without withInactive and would throw for a hidden
    // button.
    EXPECT_FALSE(game->GetObject().Find("Falling/Keys4/Key_Space")->IsActive());
    EXPECT_TRUE(Button(Key_Z).GetObject().IsActive());
}

bool IsShown(const MaxBeatInputObject& button) {
    Ref<SpriteRenderer> picture = button.GetObject().Find("Sprite")->GetComponent<SpriteRenderer>();
    return button.GetObject().IsActive() && picture->IsEnabled() && picture->GetColor().a > 0.9f;
}

// All songs from beginning to end, and every note is missed.
TEST_F(MaxBeatGameTest, HasNotesAndButtonsForAllCharts) {
    CSVDictionary<int, MusicCSVData> songs(Content::ReadBytes("packages/TableData/Thai/Music.csv"));
    WriteBuiltInFile("Music/hum.wav", Hum(0, 150));
    int played = 0;
    for (TableRow<MusicCSVData> song : songs) {
        const std::string& path = song->MusicFileName;
        for (KeyNoteType keys : {KeyNoteType::Key_2, KeyNoteType::Key_4})
            for (const EnumValue& difficulty : TypeOf<KeyNoteDifficulty>().values) {
                const std::string name = Format("{0}_{1}_{2}", path, EnumName(keys), std::string(difficulty.name));
                const std::string file = Format("/Chart/Maxbeat/{0}/{1}.csv", path, name);
                // The chart lies in one of the two places and the other gives an empty text, so
                // joining them finds it in either.
                const std::string chart = ReadChart(file) + ReadChart("/packages" + file); // where it lies
                // A song may lack a chart. The number checked at the end makes sure that this
                // doesn't skip too many.
                if (chart.empty()) continue;
                BeginChart(chart, keys, song->BPM);
                // Hidden notes count too, so an equal number before and after says that playing
                // left the store of notes as it was.
                auto count = [&] {
                    return game->GetObject().GetComponentsInChildren<MaxBeatNoteBase>(/*withInactive=*/true).size();
                };
                const size_t before = count();
                const auto notes = game->GetObject().GetComponentInChildren<MaxBeatNoteController>();
                std::set<int> lost;
                while (game->GetMusicState() == BGMState::State_Play) {
                    Engine::Step(0.25); // each note can be touched for longer
                    // Button throws where a key has no button at all; one that is there but hidden
                    // puts the note into lost.
                    for (const auto& note : notes->UseNotes())
                        if (note.Value()->ValidJudgementNote() && !IsShown(Button(note.Value()->InputKeyType())))
                            lost.insert(note.Value()->NoteIndex());
                }
                EXPECT_EQ(count(), before) << name;
                EXPECT_THAT(lost, testing::IsEmpty()) << name << ": there is no button for these notes";
                // Among the grades of these tests Miss alone has a capital M, so this counts the
                // misses.
                EXPECT_GT(std::ranges::count(TakeJudged(), 'M'), 50) << name;
                DestroyNow(game->GetObject());
                ++played;
            }
    }
    EXPECT_GE(played, 48);
}

} // namespace
