/*
 * Checks how keys of the keyboard become fingers on objects named in a list. Press and Release
 * feed touches into Input, the widgets under them report what they feel, and Play lets frames pass
 * and returns those reports in order. Follow moves held fingers along with their objects, or lifts
 * them when the objects are gone. With multi-touch off a new key has to take the finger from the
 * one before.
 */
#include "engine/device/local/KeyFingers.h"

#include "engine/ui/PointerEvents.h"
#include "tests/engine/WidgetTest.h"

namespace {

class KeyFingersTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        // Both buttons lie one level deeper than the list says, pads/pad/left for pads/left, so
        // the lookup has to pass over the level between. The shade comes last and covers
        // everything once it is active.
        Make(R"(<Rect name="pads" anchor="fill"><Rect name="pad">
                    <Rect name="left" position="-200 0" size="100 100"><Image/><PointerEvents/></Rect>
                    <Rect name="right" position="200 0" size="100 100"><Image/><PointerEvents/></Rect>
                </Rect></Rect>
                <Rect name="shade" anchor="fill" active="false"><Image/><PointerEvents/></Rect>)");
        for (const char* path : {"pads/pad/left", "pads/pad/right", "shade"}) {
            PointerEvents& events = Get<PointerEvents>(path);
            events.onDown.Add(&events, [this, path] { Hear("+" + At(path).Name()); });
            events.onUp.Add(&events, [this, path] { Hear("-" + At(path).Name()); });
        }
    }
    std::string Play() {
        // Presses and releases that can't share a frame are spread over several; eight are enough
        // for the longest sequence here, which has five steps.
        Frames(8);
        return TakeHeard();
    }

    // Left and Keypad4 touch the same object. The comment and the empty line are passed over.
    KeyFingers keys{KeyFingers::ReadList("# two keys\npads/left = Left Keypad4\n\npads/right = Right\n")};
};

TEST_F(KeyFingersTest, HoldsChords) {
    Input::SetMultiTouch(true);
    keys.Press(KeyCode::Keypad4);
    keys.Press(KeyCode::Right);
    Frames(1);
    EXPECT_EQ(TakeHeard(), "+left +right") << "not a frame later than a finger";
    keys.Press(KeyCode::Right); // the keyboard repeats it
    keys.Release(KeyCode::Keypad4);
    EXPECT_EQ(Play(), "-left");
    keys.Release(KeyCode::Right);
    EXPECT_EQ(Play(), "-right");
}

TEST_F(KeyFingersTest, SlidesWhatIsHeldWithAnArrow) {
    Input::SetMultiTouch(true);
    keys.Press(KeyCode::Keypad4);
    Frames(1);
    Vector2 place = Input::Touches().at(0).position;
    // Up isn't in the list, so it moves the finger that is already held, by 72 upwards.
    keys.Press(KeyCode::Up); // touches nothing itself
    Frames(1);
    EXPECT_EQ(Input::Touches().at(0).position, place + Vector2(0, 72));
    keys.Follow();
    Frames(1);
    EXPECT_EQ(Input::Touches().at(0).position, place + Vector2(0, 72)) << "it stays there";
}

TEST_F(KeyFingersTest, KeepsTheOrderOfPressesWithinOneFrame) {
    Input::SetMultiTouch(true);
    for (KeyCode key : {KeyCode::Left, KeyCode::Left, KeyCode::Right}) {
        keys.Press(key);
        keys.Release(key);
    }
    // The second press of Left is a finger of its own. All three go down in the order of the keys
    // before the first one lifts.
    EXPECT_EQ(Play(), "+left +left +right -left -left -right");
}

TEST_F(KeyFingersTest, LiftsTheKeyBeforeWhereOneFingerCounts) {
    // One finger counts here, so each press first lifts the one before. Keypad4 stands for left
    // too, which is why left is touched again.
    for (KeyCode key : {KeyCode::Left, KeyCode::Right, KeyCode::Keypad4}) keys.Press(key);
    EXPECT_EQ(Play(), "+left -left +right -right +left");
    keys.Press(KeyCode::Left); // still held, and repeated
    // Right lost its finger to Keypad4, so its release has nothing to lift; only the release of
    // Keypad4 does.
    keys.Release(KeyCode::Right);
    EXPECT_EQ(Play(), "");
    keys.Release(KeyCode::Keypad4);
    EXPECT_EQ(Play(), "-left");
}

TEST_F(KeyFingersTest, TouchesTheFirstObjectThatIsThere) {
    // Left stands in both lines. The first line wins while its object is active, then the second
    // takes over.
    keys = KeyFingers(KeyFingers::ReadList("pads/left = Left\npads/right = Left Right"));
    keys.Press(KeyCode::Left);
    keys.Release(KeyCode::Left);
    EXPECT_EQ(Play(), "+left -left");
    At("pads/pad/left").SetActive(false);
    keys.Press(KeyCode::Left);
    EXPECT_EQ(Play(), "+right");
}

TEST_F(KeyFingersTest, TouchesNothingWhileTypingOrThroughAWindow) {
    Input::StartTyping({});
    keys.Press(KeyCode::Left);
    Input::StopTyping();
    At("shade").SetActive(true);
    // The shade would report a touch as well, so silence means that the key touches neither the
    // button beneath nor the shade itself.
    keys.Press(KeyCode::Right);
    EXPECT_EQ(Play(), "");
}

TEST_F(KeyFingersTest, StaysOnWhatMoves) {
    keys.Press(KeyCode::Left);
    Frames(1);
    // Moving the parent moves the button, but the finger goes along only when Follow is called.
    At("pads/pad").GetRect().SetAnchoredPosition({0, 150});
    keys.Follow();
    Frames(1);
    EXPECT_EQ(Input::Touches().at(0).position, Place("pads/pad/left"));
}

TEST_F(KeyFingersTest, LetsGoOfWhatHasGone) {
    keys.Press(KeyCode::Left);
    Frames(1);
    At("pads").SetActive(false);
    keys.Follow();
    // The first frame shows the lifted finger as ended, and in the second it is gone.
    Frames(2);
    EXPECT_TRUE(Input::Touches().empty()) << "the mouse is the next finger";
}

TEST(KeyFingers, SaysWhatIsWrongWithItsList) {
    // An unknown key name and a line without an equals sign are both errors, not lines to skip.
    EXPECT_THROW(KeyFingers::ReadList("pads/left = Lfet"), std::runtime_error);
    EXPECT_THROW(KeyFingers::ReadList("pads/left Left"), std::runtime_error);
}

} // namespace
