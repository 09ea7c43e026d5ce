/*
 * Shows grades on the real template and reads back which are visible, as one line of text. Time
 * passes only through Frames, so the tests can tell when a grade goes and whether a used one comes
 * back clean of its old count.
 */
#include "client/rhythm/stage/JudgementManager.h"

#include "client/rhythm/stage/JudgementUI.h"
#include "engine/ui/TextLabel.h"
#include "tests/engine/WidgetTest.h"

namespace {

class JudgementManagerTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        Make("<Include template='Dance/Grades'/>");
    }
    static void Show(Judgement judgement, int xPerfect = 0) {
        Get<JudgementManager>("Grades").ShowJudgement(judgement, xPerfect);
    }
    // The grades that show, with their counts.
    static std::string Shown() {
        // The name is cut at the first bracket, so that a suffix in brackets doesn't matter; a
        // name without one stays whole.
        std::string text;
        for (SceneObject* grade : At("Grades/Shown").Children()) {
            text += grade->Name().substr(0, grade->Name().find('('));
            SceneObject& count = *grade->Find("Group/Count");
            if (count.IsActive()) text += count.GetComponent<TextLabel>()->Text();
            text += " ";
        }
        return text;
    }
};

TEST_F(JudgementManagerTest, GivesEachPressAGradeOfItsOwn) {
    Show(Judgement::Perfect, 3);
    Frames(10);
    Show(Judgement::Perfect);
    // The count of 3 is passed here as well, but a Miss shows none.
    Show(Judgement::Miss, 3);
    EXPECT_EQ(Shown(), "Perfectx3 Perfect Miss ");
    // The first grade is now 48 frames old and gone, the other two are 38 frames old and still
    // there.
    Frames(38);
    EXPECT_EQ(Shown(), "Perfect Miss ") << "the first one has had its time";
    Frames(12);
    EXPECT_EQ(Shown(), "");
    Show(Judgement::Perfect);
    EXPECT_EQ(Shown(), "Perfect ") << "it comes back without its count";
}

TEST_F(JudgementManagerTest, ShowsNothingForWhatIsNoGrade) {
    Show(Judgement::Invalid);
    Show(Judgement::Max);
    EXPECT_EQ(Shown(), "");
}

TEST_F(JudgementManagerTest, MakesMoreWhenManyShow) {
    // No frame passes between the calls, so none of the five can take over the place of an earlier
    // one.
    for (int i = 0; i < 5; ++i) Show(Judgement::Bad);
    EXPECT_EQ(Shown(), "Bad Bad Bad Bad Bad ");
}

} // namespace
