/*
 * Tests the freestyle board, where the dancer picks one of several patterns by entering its keys,
 * and the gauge that leads through the levels. Patterns and keys are written as digits. The board
 * reports each judgement through a callback, which the fixture turns into a short text to compare.
 */
#include "client/rooms/modes/freestyle/A_FreeStyleNoteController.h"
#include "client/rooms/modes/freestyle/FreeStyleGauge.h"
#include "engine/core/Format.h"
#include "tests/engine/WidgetTest.h"

namespace {

// The board of a freestyle dance with two keys.
class FreeStyleNotesTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        Make("<Include template='Dance/FreeStyleBoard'/>");
        board = &Get<A_FreeStyleNoteController>("Board");
        board->Initialize(KeyNoteType::Key_2);
        board->SetEnableUI(true);
        // The text has the pattern's index, the judgement and the number of valid notes, such as
        // "1:Perfect 4", and ends with "late" where that is set.
        board->JudgeMentCallback.Add(board.Get(), [this](const EnteredPattern& entered) {
            Hear(Format("{0}:{1} {2}{3}", entered.SkillIndex, EnumName(entered.Judgement), entered.ValidNoteCount,
                        entered.IsLate ? " late" : ""));
        });
    }
    // Patterns with the indexes 0, 1 and so on.
    void Open(std::vector<std::string_view> patterns, NoteLevel level = NoteLevel::Level_4) {
        A_FreeStyleNoteController::Patterns list;
        for (std::string_view digits : patterns) {
            std::vector<A_DanceBattleNoteInfo> notes;
            for (char digit : digits) notes.push_back({NoteType::Default, static_cast<NoteKey>(digit - '0'), 1});
            // The size before the pattern is added serves as its index, so the first one gets 0.
            list.push_back(std::make_shared<A_FreeStyleSkillInfo>(static_cast<int>(list.size()), 7, level, notes, 0));
        }
        // Below Level_Finish the patterns are free to choose from; from there on the flag is off.
        board->SetNoteInfo(1, level, list, 2, 2, /*isFreeStyleNote=*/level < NoteLevel::Level_Finish);
        Frames(1);
    }
    void Press(std::string_view digits) {
        for (char digit : digits) board->InputNote(static_cast<NoteKey>(digit - '0'));
    }
    // Gives only what has been heard by now, so an empty text means that the judge key led to no
    // report.
    std::string Judge() {
        board->InputJudgeMent();
        return TakeHeard();
    }
    static int ShownPatterns() {
        int count = 0;
        for (SceneObject* row : At("Board/UI/Row/Patterns").Children()) {
            // A row stays among the children when it shows nothing, so it counts only if at least
            // one of its notes is active.
            std::vector<SceneObject*> notes = row->Find("UI/Keys")->Children();
            count += std::ranges::any_of(notes, [](SceneObject* note) { return note->IsActive(); });
        }
        return count;
    }
    Ref<A_FreeStyleNoteController> board;
};

// Four patterns begin with 4, but only three rows can show them. After 44 there are 4466 and 4464
// left. A third 4 fits neither, so the entry is dropped, and 6464 is then read from its first key
// as pattern 1.
TEST_F(FreeStyleNotesTest, ShowThePatternsThatBeginSo) {
    Open({"4466", "6464", "4646", "4664", "4464"});
    EXPECT_EQ(ShownPatterns(), 0);
    Press("4");
    EXPECT_EQ(ShownPatterns(), 3) << "as many as there are rows";
    Press("4");
    EXPECT_EQ(ShownPatterns(), 2);
    Press("4"); // fits to none, so that he begins anew
    EXPECT_EQ(ShownPatterns(), 0);
    Press("6464");
    EXPECT_EQ(Judge(), "1:Perfect 4");
}

TEST_F(FreeStyleNotesTest, JudgeWhatWasEntered) {
    struct Case {
        const char *keys, *report;
        NoteLevel level;
    };
    using enum NoteLevel;
    // At Level_4 no key at all is a miss without a pattern, while 46 already counts as the
    // beginning of pattern 1 with two notes. At the finish levels the index follows the full row
    // entered, and an empty entry goes to pattern 0.
    for (Case bar :
         {Case{"", "-1:Miss 0", Level_4}, Case{"46", "1:Perfect 2", Level_4}, Case{"", "0:Perfect 0", Level_Finish},
          Case{"4466", "0:Perfect 4", Level_Finish}, // though the next one begins with the same key
          Case{"4646", "1:Perfect 4", Level_Finish}, Case{"4466", "0:Perfect 4", Level_TripleFinish}}) {
        Open({"4466", "4646", "6644"}, bar.level);
        Press(bar.keys);
        EXPECT_EQ(Judge(), bar.report) << bar.keys;
    }
}

TEST_F(FreeStyleNotesTest, WaitForTheJudgeKey) {
    Open({"4466"});
    Press("4466");
    // Neither the time that passes nor the next patterns take away the full row. The judge key
    // still reports its four notes, marked as late, and a second press reports nothing.
    Frames(150);
    Open({"6666"});
    EXPECT_EQ(Judge(), "0:Perfect 4 late");
    EXPECT_EQ(Judge(), "");
}

// A Cool adds nothing, so one Perfect stands at 30 / 50 = 0.6, and the second passes 50, raises
// the level and empties the gauge. The later levels have no maximum in the list, and there a
// single Perfect is enough for the next one.
TEST(FreeStyleGaugeTest, LeadsThroughTheLevels) {
    FreeStyleGauge gauge;
    gauge.FreeStyleGaugeMaxValueList = {{KeyNoteDifficulty::Normal, {{NoteLevel::Level_5, 50}}}};
    gauge.FreeStyleGaugeJudgeMentAddValueList = {{Judgement::Perfect, 30}};
    gauge.Begin(KeyNoteDifficulty::Normal);
    EXPECT_FALSE(gauge.Fill(Judgement::Cool)) << "isn't listed";
    EXPECT_FALSE(gauge.Fill(Judgement::Perfect));
    EXPECT_FLOAT_EQ(gauge.Rate(), 0.6f);
    EXPECT_TRUE(gauge.Fill(Judgement::Perfect));
    EXPECT_EQ(gauge.Level(), NoteLevel::Level_6);
    EXPECT_EQ(gauge.Rate(), 0);
    for (NoteLevel next : {NoteLevel::Level_7, NoteLevel::Level_8, NoteLevel::Level_Finish}) {
        gauge.Fill(Judgement::Perfect);
        EXPECT_EQ(gauge.Level(), next);
    }
    // The finish levels are left by PassFinish instead of by filling. After the third one the
    // dance goes back to Level_6, not to the beginning.
    for (NoteLevel next : {NoteLevel::Level_DoubleFinish, NoteLevel::Level_TripleFinish, NoteLevel::Level_6}) {
        gauge.PassFinish();
        EXPECT_EQ(gauge.Level(), next);
    }
    gauge.Fail();
    EXPECT_EQ(gauge.Level(), NoteLevel::Level_5);
}

} // namespace
