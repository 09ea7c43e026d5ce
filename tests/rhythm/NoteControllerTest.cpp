/*
 * Plays rows of arrows on the real boards by tapping the pads and the judge key. A test opens a
 * bar, presses keys, moves the beat and then reads the sprites of the row or the verdict that the
 * callback has written down. One bar is open at a time: it ends with the judge key or when its
 * time runs out, and then the next can be opened. The extreme fixture uses the same tapping on its
 * own board.
 */
#include "client/rhythm/notes/A_DanceBattleNote.h"
#include "client/rhythm/notes/A_DanceBattleNoteController.h"
#include "client/rhythm/notes/E_DanceBattleNoteController.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "tests/engine/WidgetTest.h"

namespace {

// The board of the game with two keys, and places for four arrows.
class NoteControllerTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        Make("<Include template='Dance/BattleBoard'><A_DanceBattleNoteController _createNoteCount='4'/></Include>");
        controller = &Get<A_DanceBattleNoteController>("Board");
        controller->Initialize(KeyNoteType::Key_2);
        controller->SetEnableUI(true);
        // A verdict reads "bar:grade right-keys right-reverse-keys", such as "5:Perfect 2 0".
        controller->JudgeMentCallback.Add(controller.Get(), [this](const EnteredRow& row) {
            Hear(Format("{0}:{1} {2} {3}", row.Madi, EnumName(row.Judgement), row.ValidNoteCount,
                        row.ValidReverseNoteCount));
        });
        Frames(1);
    }
    // Opens a bar with these keys; it waits two seconds for the judge key.
    void Open(int madi, std::string_view digits, bool isClassic = false, bool isFinish = false) {
        std::vector<A_DanceBattleNoteInfo> notes;
        for (char digit : digits) notes.push_back({NoteType::Default, static_cast<NoteKey>(digit - '0'), 1});
        controller->SetNoteInfo(madi, std::make_shared<A_DanceBattleSkillInfo>(0, notes, isFinish, 0), isClassic, 2, 2);
        Frames(1);
    }
    // With two keys there are just left and right, so each digit but 4 taps the right one.
    void Press(std::string_view digits) {
        for (char digit : digits) Tap(digit == '4' ? "Board/UI/Pads/Pad2/Left" : "Board/UI/Pads/Pad2/Right");
    }
    void PressJudge() { Tap("Board/UI/Pads/Judge"); }
    // What the row shows: "left right-hit".
    static std::string Row() {
        std::string text;
        // Hidden notes are skipped, so a closed row gives an empty text. The size of the literal
        // counts its closing zero, hence the -1 when the folder is cut off the sprite's path.
        for (SceneObject* note : At("Board/UI/Row/Keys").Children())
            if (note->IsActive())
                text +=
                    note->GetComponentInChildren<Image>()->GetSprite()->Path().substr(std::size("Dance/Note/") - 1) +
                    " ";
        return text;
    }
    Ref<A_DanceBattleNoteController> controller;
};

TEST_F(NoteControllerTest, TakesARowAndThenTheJudgeKey) {
    Press("4");
    PressJudge();
    EXPECT_EQ(TakeHeard(), "") << "no bar is open";
    Open(5, "464");
    EXPECT_EQ(Row(), "left right left ");
    Press("44");
    EXPECT_EQ(Row(), "left-hit right-miss left ") << "a wrong key stays";
    // The first press fills the third place; the second finds no place left and changes nothing.
    Press("44");
    EXPECT_EQ(Row(), "left-hit right-miss left-hit ") << "the row is full";
    controller->UpdateBeat(0.98f, 0.9f);
    PressJudge();
    // Two of the three keys were right. The wrong one lowers the count, not the grade.
    EXPECT_EQ(TakeHeard(), "5:Perfect 2 0");
    EXPECT_EQ(Row(), "");
    PressJudge();
    // Long enough for the time limit of the bar to pass, which must not bring a second verdict.
    Frames(150);
    EXPECT_EQ(TakeHeard(), "") << "each bar is told once";
}

TEST_F(NoteControllerTest, BeginsAnewWithTheClassicRule) {
    Open(1, "464", /*isClassic=*/true);
    Press("44");
    // The wrong second key clears the row and doesn't count as a new first key, or the first arrow
    // would show as hit.
    EXPECT_EQ(Row(), "left right left ");
    Press("464");
    EXPECT_EQ(Row(), "left-hit right-hit left-hit ");
    controller->UpdateBeat(0.2f, 0.8f);
    PressJudge();
    // The grade comes from the beat alone: a full row pressed at the wrong moment is still a Miss.
    EXPECT_EQ(TakeHeard(), "1:Miss 3 0");
}

TEST_F(NoteControllerTest, MissesTheBarWhenItsTimeRunsOut) {
    Open(1, "46", /*isClassic=*/false, /*isFinish=*/true);
    Press("46");
    Open(2, "6666");
    EXPECT_EQ(Row(), "left-hit right-hit ") << "an open bar stays";
    Frames(90);
    EXPECT_EQ(TakeHeard(), "");
    Frames(10);
    // When the time runs out the counts are 0, although both keys had been right. The number 1
    // also shows that the refused bar 2 has left no trace.
    EXPECT_EQ(TakeHeard(), "1:Miss 0 0");
    // A row longer than the board shows no arrows, but the bar is open nevertheless: it takes a
    // key and gives a verdict.
    Open(3, "66666");
    EXPECT_EQ(Row(), "") << "there are only four places";
    Press("6");
    PressJudge();
    EXPECT_EQ(TakeHeard(), "3:Perfect 1 0");
}

TEST_F(NoteControllerTest, RunsOverTheBarInStepWithTheSong) {
    // Reads the cursor straight after UpdateBeat, without a frame in between. The cursor stands on
    // the Perfect mark at beat 0, reaches the end at 0.25 and jumps to the start just after it.
    auto place = [&](float beat) {
        controller->UpdateBeat(beat, 0);
        return At("Board/UI/Bar/Cursor").GetTransform().LocalPosition().x;
    };
    EXPECT_FLOAT_EQ(place(0), At("Board/UI/Bar/Perfect").GetTransform().LocalPosition().x);
    EXPECT_NEAR(place(0.25f), At("Board/UI/Bar/End").GetTransform().LocalPosition().x, 0.01f);
    EXPECT_NEAR(place(0.2501f), At("Board/UI/Bar/Start").GetTransform().LocalPosition().x, 0.1f);
}

TEST_F(NoteControllerTest, ShowsTheLevel) {
    Open(1, "464");
    EXPECT_TRUE(At("Board/UI/Level/Normal").IsActive());
    PressJudge();
    EXPECT_FALSE(At("Board/UI/Level/Normal").IsActive());
    Open(3, "464", /*isClassic=*/false, /*isFinish=*/true);
    EXPECT_TRUE(At("Board/UI/Level/Finish").IsActive());
    EXPECT_FALSE(At("Board/UI/Level/Normal").IsActive());
}

// The rows of an extreme section, one in each bar.
class ExtremeNoteControllerTest : public NoteControllerTest {
protected:
    // Calls the SetUp of WidgetTest and not that of the class above, which would build the other
    // board. The inherited controller points to the same object as extreme. No verdict is recorded
    // here.
    void SetUp() override {
        WidgetTest::SetUp();
        Make("<Include template='Dance/ExtremeBoard'/>");
        extreme = &Get<E_DanceBattleNoteController>("Board");
        controller = extreme.Get();
        extreme->Initialize(KeyNoteType::Key_2);
        extreme->SetEnableUI(true);
    }
    // Hides the inherited Open. The keys are all the same, as these tests look at the number of
    // keys and the flags.
    void Open(int keys, bool isExtreme, bool isFinish = false, bool isExtremeFinish = false) {
        std::vector<E_DanceBattleNoteInfo> notes(keys, {NoteType::Default, NoteKey::Key_4, 1});
        extreme->SetNoteInfo(
            1, std::make_shared<E_DanceBattleSkillInfo>(0, notes, isFinish, 0, isExtremeFinish, isExtreme),
            /*isCompareNoteAll=*/false, 2, 2, isExtreme);
        Frames(1);
    }
    static bool IsDressed() {
        return At("Board/UI/Row/Behind/Frame").IsActive() && At("Board/UI/Row/Behind/Wheels").IsActive();
    }
    static float Width() { return At("Board/UI/Row").GetRect().Size().x; }
    Ref<E_DanceBattleNoteController> extreme;
};

TEST_F(ExtremeNoteControllerTest, DressesUpForTheExtremeBars) {
    struct Case {
        int keys;
        float width;
    };
    // The row is 624 wide up to 9 keys, grows by 60 for each further one and stops at 744: 10 keys
    // give 684, 11 give 744, and 13 give no more.
    for (Case bar : {Case{9, 624}, Case{10, 684}, Case{11, 744}, Case{13, 744}}) {
        Open(bar.keys, /*isExtreme=*/true);
        EXPECT_TRUE(IsDressed());
        EXPECT_EQ(Width(), bar.width) << bar.keys;
        // Closes the bar, so that the next one can open.
        PressJudge();
    }
    Open(4, /*isExtreme=*/false);
    EXPECT_FALSE(IsDressed());
    // An ordinary bar takes the dress off again and brings the width back from 744.
    EXPECT_EQ(Width(), 624);
}

TEST_F(ExtremeNoteControllerTest, ShowsItsOwnFinish) {
    // Joins the names of the visible badges, so two at once would also fail the comparison.
    auto badges = [] {
        std::string shown;
        for (SceneObject* badge : At("Board/UI/Level").Children())
            if (badge->IsActive()) shown += badge->Name();
        return shown;
    };
    Open(5, /*isExtreme=*/true, /*isFinish=*/false, /*isExtremeFinish=*/true);
    EXPECT_EQ(badges(), "ExtremeFinish");
    PressJudge();
    EXPECT_EQ(badges(), "");
    // With both flags set the board shows the ordinary finish.
    Open(5, /*isExtreme=*/true, /*isFinish=*/true, /*isExtremeFinish=*/true);
    EXPECT_EQ(badges(), "Finish");
    PressJudge();
    Open(5, /*isExtreme=*/true);
    EXPECT_EQ(badges(), "Normal");
}

} // namespace
