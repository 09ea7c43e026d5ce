/*
 * Plays single notes on the real field and checks what they tell the game about the touches. Play
 * puts a note at tick 1920, spawns it and runs frames, feeding the touches that are due, until the
 * note has vanished. The callbacks write what they are told into one text, which the tests
 * compare; SetUp has to hand them over before a note is spawned. Further tests look at when notes
 * appear, how many are made and where they lie.
 */
#include "client/app/screen/CameraManager.h"
#include "client/rhythm/notes/InputManager.h"
#include "client/rhythm/touch/pop/PopStarNoteController.h"
#include "client/rhythm/touch/pop/PopStarNotePositionContoller.h"
#include "client/rhythm/touch/pop/PopStarNoteSpawner.h"
#include "engine/content/Content.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

using enum Input::Event::Kind;

// What a finger does, in seconds from the note's exact time, and in units of the world from its place.
struct Finger {
    // Negative is before the exact time. A list of these must be sorted by it, as Play goes
    // through the list once.
    double time;
    Input::Event::Kind kind;
    Vector2 way;
};

// Notes on the real field. The game says Perfect to whatever isn't out, and writes down what it was told.
class PopStarNotesTest : public testing::Test {
protected:
    void SetUp() override {
        Scenes::Load("PopStarField");
        player.Frame();
        InputManager::Instance()->InputCheckCamera = CameraManager::Instance()->UIDefaultUICamera();
        InputManager::Instance()->IsCheck = true;
        notes = Scenes::FindAny<PopStarNoteController>();
        spawner = Scenes::FindAny<PopStarNoteSpawner>();
        notes->CreateNoteObject(Callbacks());
        spawner->SetBPM(120); // a page lasts two seconds
    }

    PopStarNoteCallbacks Callbacks() {
        // What is out is written without a rate. The note gets the returned grade as its answer:
        // Miss when it is out or its rate is 0, otherwise Perfect.
        auto judge = [this](const std::string& what, float rate, bool isOut) {
            told += isOut ? what + " out;" : Format("{0} {1:0.0};", what, rate);
            return isOut || rate <= 0 ? Judgement::Miss : Judgement::Perfect;
        };
        // The callbacks hold copies of judge, which is local here, but reach told through this, so
        // the fixture must be there as long as they can be called.
        return {.GetJudgeMent = {notes.Get(), [=](int, PopStarNoteJudgeMentType,
                                                  float rate) { return judge("press", rate, false); }},
                .JudgeMent = {notes.Get(), [=](int, PopStarNoteJudgeMentType type, float rate, bool isOut,
                                               Vector2) { return judge(EnumNameOf(type), rate, isOut); }},
                .HoldJudgeMent = {notes.Get(),
                                  [=](int, float rate, bool isOut, Vector2) { return judge("hold", rate, isOut); }},
                .TrackingMiddleJudgeMent = {notes.Get(),
                                            [=](int, int point, float rate, bool isOut, Vector2) {
                                                return judge("point" + std::to_string(point), rate, isOut);
                                            }},
                .TrackingLongJudgeMent = {notes.Get(),
                                          [this](int, int, int count) { told += Format("line {0};", count); }}};
    }
    static std::string EnumNameOf(PopStarNoteJudgeMentType type) {
        return type == PopStarNoteJudgeMentType::Normal  ? "normal"
               : type == PopStarNoteJudgeMentType::Slide ? "slide"
                                                         : "trace";
    }

    // Plays a note in the second bar, from its appearance until it has vanished.
    std::string Play(PopStarNoteCSVData note, const std::vector<Finger>& fingers) {
        told.clear();
        note.Index = 1;
        note.XPos = 0.5f;
        note.StartMidiPosition = 1920;
        // 32 rows of 60 ticks make a page of 1920. The note is due at 2.0 seconds, near enough to
        // appear with Spawn(0).
        spawner->SetChart({note}, 32);
        spawner->Spawn(0);
        const PopStarNoteStart start = spawner->StartOf(note);
        size_t next = 0;
        while (!notes->UseNotes().empty()) {
            double time =
                notes->UseNotes().front()->Elapsed() + Clock::DeltaTime() - start.ExactTime(); // of the next frame
            // Feeds all touches due in the next frame before it runs, in the order of the list.
            // Those after the note has vanished are left out.
            for (; next < fingers.size() && fingers[next].time <= time; ++next) Feed(fingers[next], start.Position);
            player.Frame();
        }
        return told;
    }
    static void Feed(const Finger& finger, Vector2 place) {
        Vector3 world(place + finger.way);
        Input::Feed({.kind = finger.kind,
                     .finger = 1,
                     .position = CameraManager::Instance()->UIDefaultUICamera()->WorldToScreen(world).XY()});
    }

    Player player;
    Ref<PopStarNoteController> notes;
    Ref<PopStarNoteSpawner> spawner;
    std::string told;
};

TEST_F(PopStarNotesTest, TellWhenTheyWereTouched) {
    const PopStarNoteCSVData normal{.NoteType = PopStarNoteType::Normal};
    EXPECT_EQ(Play(normal, {{0, TouchDown}, {0.1, TouchUp}}), "normal 0.5;");
    // A second too early is a rate of 0, while 0.5 is exact.
    EXPECT_EQ(Play(normal, {{-1, TouchDown}, {-0.9, TouchUp}}), "normal 0.0;");
    EXPECT_EQ(Play(normal, {{0, TouchDown, {3, 0}}, {0.1, TouchUp}}), "normal out;"); // beside it
}

TEST_F(PopStarNotesTest, AreSlidTheirWay) {
    const PopStarNoteCSVData right{.NoteType = PopStarNoteType::Slide, .SlideType = PopStarSlideType::Right};
    // The rate is that of the slide at 0, not of the touch 0.05 before it.
    EXPECT_EQ(Play(right, {{-0.05, TouchDown}, {0, TouchMove, {1, 0}}, {0.1, TouchUp}}), "slide 0.5;");
    EXPECT_EQ(Play(right, {{-0.05, TouchDown}, {0, TouchMove, {4, 0.5f}}, {0.1, TouchUp}}),
              "slide 0.5;"); // a quick one
    EXPECT_EQ(Play(right, {{-0.05, TouchDown}, {0, TouchMove, {0.7f, 0}}, {0.1, TouchUp}}), "slide out;"); // too short
    EXPECT_EQ(Play(right, {{-0.05, TouchDown}, {0, TouchMove, {0, 1}}, {0.1, TouchUp}}), "slide out;");
    // A finger that comes from elsewhere doesn't count.
    EXPECT_EQ(Play(right, {{-0.05, TouchDown, {-4, 0}}, {0, TouchMove}, {0.1, TouchMove, {1, 0}}, {0.2, TouchUp}}),
              "slide out;");
}

TEST_F(PopStarNotesTest, AreHeldForTheirTime) {
    const PopStarNoteCSVData second{.NoteType = PopStarNoteType::Hold, .Length = 960};
    EXPECT_EQ(Play(second, {{0, TouchDown}, {1.2, TouchUp}}), "press 0.5;hold 1.0;");
    EXPECT_EQ(Play(second, {{-0.5, TouchDown}, {1.2, TouchUp}}), "press 0.5;hold 1.0;"); // waits on it
    // Let go after 0.5 of its 1.0 seconds: the second rate is the share of the time held.
    EXPECT_EQ(Play(second, {{0, TouchDown}, {0.5, TouchUp}}), "press 0.5;hold 0.5;");
    EXPECT_EQ(Play(second, {{0, TouchDown}, {0.5, TouchMove, {4, 0}}, {1, TouchUp}}), "press 0.5;hold 0.5;");
    // Without a touch no press is graded, so the hold alone is told.
    EXPECT_EQ(Play(second, {}), "hold out;");
}

TEST_F(PopStarNotesTest, AreTracedFromPointToPoint) {
    const PopStarNoteCSVData way{
        .NoteType = PopStarNoteType::Tracking, .TrackingPosition = {0.6f, 0.5f}, .TrackingMidiPosition = {2400, 2880}};
    // The first point, at 0.6, is a tenth of the width to the right of the note at 0.5. On this
    // page the line goes up, so the finger rises by 2.4 to each point.
    const float step = Scenes::FindAny<PopStarNotePositionContoller>()->NoteArea().x / 10, down = -2.4f;
    std::vector<Finger> follow{{-0.05, TouchDown}};
    // Step 10 is on the first point at 0.5 seconds, and step 20 on the second at 1.0, where x is
    // back at that of the start.
    for (int i = 0; i <= 20; ++i) // half a second to each point
        follow.push_back({i * 0.05,
                          TouchMove,
                          {step * static_cast<float>(i <= 10 ? i : 20 - i) / 10, -down * static_cast<float>(i) / 10}});
    follow.push_back({1.2, TouchUp, {}});
    // The half second to each point gives a line of 4, one for each eighth of a second.
    EXPECT_EQ(Play(way, follow), "trace 0.9;line 4;point0 1.0;line 4;point1 1.0;");
    EXPECT_EQ(Play(way, {}), "trace out;point0 out;point1 out;");
    // The finger may be on the point before the note is.
    EXPECT_EQ(Play(way, {{-0.05, TouchDown}, {0.02, TouchMove, {step, -down / 2}}, {0.6, TouchUp}}),
              "trace 0.9;line 4;point0 1.0;point1 out;");
    EXPECT_EQ(Play(way, {{-0.05, TouchDown}, {0.1, TouchUp}}), "trace 0.9;point0 out;point1 out;");
}

// Where a chart is broken, its other notes can be played.
TEST_F(PopStarNotesTest, ComeInTimeUnlessTheyAreBroken) {
    using enum PopStarNoteType;
    // The first three are broken: no type, a line without points, and a point at 1900, before its
    // note at 1920. The 0 for the rows mustn't keep the others away either.
    spawner->SetChart({{.Index = 1, .NoteType = None, .StartMidiPosition = 1920},
                       {.Index = 2, .NoteType = Tracking, .StartMidiPosition = 1920},
                       {.Index = 3,
                        .NoteType = Tracking,
                        .StartMidiPosition = 1920,
                        .TrackingPosition = {0},
                        .TrackingMidiPosition = {1900}},
                       {.Index = 4, .NoteType = Normal, .StartMidiPosition = 1920},
                       {.Index = 5, .NoteType = Normal, .StartMidiPosition = 2400}},
                      /*horizontalDivisors=*/0);
    spawner->Spawn(0.01f);
    ASSERT_EQ(notes->UseNotes().size(), 1);
    EXPECT_EQ(notes->UseNotes().front()->NoteIndex(), 4);
    // The note due at 2.5 seconds is there 1.99 before its time; at 0.01, 2.49 before it, it
    // wasn't.
    spawner->Spawn(0.51f);
    EXPECT_EQ(notes->UseNotes().size(), 2);
}

// With every note of it missed.
TEST_F(PopStarNotesTest, AreAllMadeBeforeTheDensestChart) {
    CSVList<PopStarNoteCSVData> chart(Content::ReadBytes("packages/Chart/Popstar/sugar_static/sugar_static_Hard.csv"));
    ASSERT_GT(chart.Count(), 300);
    spawner->SetChart(chart);
    spawner->SetBPM(150);
    // The notes are made ahead, so this number has to stay the same while the chart runs.
    const int created = notes->TotalCreated();
    size_t most = 0;
    for (double time = 0; time < 40; time += Clock::DeltaTime()) {
        spawner->Spawn(static_cast<float>(time));
        most = std::max(most, notes->UseNotes().size());
        player.Frame();
    }
    // Makes sure that the chart was dense enough to put the store of notes to the test.
    EXPECT_GT(most, 8);
    EXPECT_EQ(notes->TotalCreated(), created);
}

// The scan line is on the way down on even pages, and meets the rows on both.
TEST_F(PopStarNotesTest, LieWhereTheLineIs) {
    auto field = Scenes::FindAny<PopStarNotePositionContoller>();
    const Vector2 half = field->NoteArea() / 2;
    struct Case {
        int tick;
        float x;
        int rows;
        Vector2 place;
    };
    // Tick 59 still belongs to row 0, as a row is 60 ticks. With 16 rows a page is 960 ticks, so
    // 480 is its middle and 960 the bottom, where the next page begins.
    for (const Case& it :
         {Case{0, 0.5f, 32, {0, half.y}}, Case{59, 0, 32, {-half.x, half.y}}, Case{1920, 1, 32, {half.x, -half.y}},
          Case{1920 + 960, 0.5f, 32, {0, 0}}, Case{960, 0.5f, 16, {0, -half.y}}, Case{480, 0.5f, 16, {0, 0}}}) {
        Vector2 place = field->GetPosition(it.tick, it.x, it.rows);
        EXPECT_NEAR(place.x, it.place.x, 0.001) << it.tick;
        EXPECT_NEAR(place.y, it.place.y, 0.001) << it.tick;
    }
}

} // namespace
