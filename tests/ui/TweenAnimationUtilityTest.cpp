/*
 * Checks ready-made animations: popups, counting, running and typed texts, and sampled curves.
 * Each test builds a small scene, starts one animation and lets time pass in frames of 0.02
 * seconds. Values are read at chosen moments, and callbacks made by Note leave a name and a time
 * that Heard gives back.
 */
#include "client/ui/motion/TweenAnimationUtility.h"
#include "client/ui/motion/TweenAnimationCurveUtility.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/TextLabel.h"
#include "tests/ui/MotionFixture.h"

using namespace TweenAnimationUtility;

namespace {

using TweenAnimationUtilityTest = MotionFixture;

TEST_F(TweenAnimationUtilityTest, OpensAPopupInTwoSteps) {
    Show("<Rect name='main'><CanvasGroup/></Rect><Rect name='other'><CanvasGroup/></Rect>");
    auto &main = At("main"), &other = At("other");
    auto group = [](SceneObject& object) { return object.GetComponent<CanvasGroup>(); };
    auto size = [](SceneObject& object) { return object.GetTransform().LocalScale().x; };
    // The first step takes 0.3 seconds and the second begins only when it's done, so other stays
    // inactive until then. Main starts small, faint and deaf to input, and can be used once it's
    // fully open.
    OpenPopUpTween(canvas, {&main}, {group(main)}, {&other}, {group(other)}, Note("open"), Note("all"));
    EXPECT_FLOAT_EQ(size(main), 0.3f);
    EXPECT_FLOAT_EQ(group(main)->Alpha(), 0.3f);
    EXPECT_FALSE(group(main)->IsInteractable());
    EXPECT_FALSE(other.IsActive());
    Pass(0.32);
    EXPECT_EQ(size(main), 1);
    EXPECT_TRUE(group(main)->IsInteractable());
    Pass(0.4);
    EXPECT_EQ(size(other), 1);
    EXPECT_EQ(group(other)->Alpha(), 1);
    EXPECT_EQ(Heard(), "open@0.30 all@0.70 ");

    // Starts the clock and the notes afresh, so that "closed" is timed from the closing.
    Listen();
    ClosePopUpTween(canvas, {group(main)}, Note("closed"));
    EXPECT_FALSE(group(main)->IsInteractable());
    Pass(0.32);
    // Closing fades to 0.3, where opening began, and not to 0.
    EXPECT_FLOAT_EQ(group(main)->Alpha(), 0.3f);
    EXPECT_EQ(Heard(), "closed@0.30 ");
}

TEST_F(TweenAnimationUtilityTest, CountsInWholeNumbers) {
    Show("<Rect name='box'/>");
    std::string shown;
    auto note = [&](std::string end) {
        // The ending is copied into the callback, because the parameter is gone when the callback
        // runs; shown outlives them all and is shared.
        return Action<void(int)>::WithoutOwner([&, end](int count) { shown += std::to_string(count) + end; });
    };
    TextCountAnimationTween(At("box"), 0, -7, &At("box").GetTransform(), 0.1f, note(" "), note("!"));
    Pass(0.2);
    // Five frames of -1.4 each: -1.4, -2.8, -4.2, -5.6 and -7, cut towards zero. The end callback
    // then gets the target once more.
    EXPECT_EQ(shown, "-1 -2 -4 -5 -7 -7!");
    EXPECT_EQ(At("box").GetTransform().LocalScale(), Vector3(1, 1, 1));
    shown.clear();
    // With nothing to count the end is called at once, without steps and without a running
    // animation. No transform is needed either.
    EXPECT_FALSE(TextCountAnimationTween(At("box"), 10, 10, nullptr, 1, note(" "), note("!")).IsRunning());
    EXPECT_EQ(shown, "10!");
}

// The mask is 100 wide; a text runs 100 units a second.
TEST_F(TweenAnimationUtilityTest, LetsATextRunThroughItsMask) {
    struct Case {
        int textWidth;
        TextScroll how;
        const char* way; // after each half second
    };
    // The text of 200 has left the mask at -200 after two seconds and enters again from 100, so
    // half a second later it's at 50. The text of 80 fits and stays, unless the size check is off;
    // it then starts over at -80 without a rest.
    const Case cases[] = {
        {80, {}, "0 0 0 0 0 0 0 0 "},
        {200, {}, "-50 -100 -150 -200 50 0 0 0 "}, // rests at its start for a second
        {200, {.directionType = DirectionType::Right}, "50 100 150 200 -50 0 0 0 "},
        {200, {.startPosOffset = 50}, "0 -50 -100 -150 -200 50 50 50 "},
        {80, {.loopStartDelay = 0, .useSizeCheck = false}, "-50 80 30 -20 -70 60 10 -40 "},
    };
    // A copy, since speed and delay are filled in below. A delay of 0 is kept, as it means no rest
    // at all.
    for (Case c : cases) {
        Show(Format("<Rect name='mask' size='100 40'><Rect name='text' size='{0} 40'/></Rect>", c.textWidth));
        c.how.moveSpeed = 100;
        if (c.how.loopStartDelay > 0) c.how.loopStartDelay = 1;
        TextScrollAnimation(At("mask").GetRect(), At("mask/text").GetRect(), c.how);
        std::string way;
        for (int i = 0; i < 8; ++i) {
            Pass(0.5);
            way += std::to_string(std::lround(At("mask/text").GetRect().AnchoredPosition().x)) + " ";
        }
        EXPECT_EQ(way, c.way) << &c - cases;
    }
}

TEST_F(TweenAnimationUtilityTest, TypesAText) {
    Show("<Rect name='text'><TextLabel/></Rect>");
    auto& label = Get<TextLabel>("text");
    label.StartTask(TextDialougeAction(&label, "abcd<color=#FF0000>key</color>efgh", Note("done")));
    std::string shown = label.Text();
    for (int i = 0; i < 3; ++i) {
        Frames(1);
        shown += "|" + label.Text();
    }
    // The coloured word arrives together with both of its tags, so that half a tag is never seen
    // as text.
    EXPECT_EQ(shown,
              "|abcd<color=#FF0000>key</color>|abcd<color=#FF0000>key</color>efg|abcd<color=#FF0000>key</color>efgh");
    EXPECT_EQ(Heard(), "done@0.06 ");
}

TEST(TweenAnimationCurveUtilityTest, SamplesAnEase) {
    AnimationCurve curve = TweenAnimationCurveUtility::GetCurve(TweenEaseType::easeOutQuad);
    // 200 samples at steps of 0.005, so the last lies at 0.995 and not at 1. There easeOutQuad
    // gives 1 - 0.005 * 0.005 = 0.999975.
    ASSERT_EQ(curve.keys.size(), 200);
    EXPECT_FLOAT_EQ(curve.keys.back().time, 0.995f);
    EXPECT_FLOAT_EQ(curve.keys.back().value, 0.999975f);
    EXPECT_TRUE(TweenAnimationCurveUtility::GetCurve(TweenEaseType::pingPong).IsEmpty());
    // Sample 100 lies at time 0.5, and its value is the same: notUsed gives a straight line.
    EXPECT_FLOAT_EQ(TweenAnimationCurveUtility::GetCurve(TweenEaseType::notUsed).keys[100].value, 0.5f);
}

} // namespace
