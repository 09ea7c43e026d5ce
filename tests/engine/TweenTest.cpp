/*
 * Checks the easing equations and curves at single points, then runs tweens against a clock moved
 * by hand. In the fixture a frame advances Clock and then steps the TweenRunner; the callbacks
 * append what they receive to one list, in which a special number marks the end callback, so that
 * a comparison covers values, their number and their order. Clock and runner are shared by the
 * whole program, so each test starts with a reset clock and leaves an empty runner.
 */
#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/tween/TweenRunner.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"

#include <gtest/gtest.h>

namespace {

using enum TweenEaseType;

TEST(EaseTest, FollowsItsEquations) {
    struct Case {
        TweenEaseType type;
        float quarter, half, threeQuarters;
    };
    // Each row holds the results at a quarter, a half and three quarters of the way; easeInQuad,
    // for example, is the square, and 0.25 gives 0.0625. The two types without an equation of
    // their own behave like linear.
    const Case cases[] = {
        {notUsed, 0.25f, 0.5f, 0.75f},
        {linear, 0.25f, 0.5f, 0.75f},
        {easeInQuad, 0.0625f, 0.25f, 0.5625f},
        {easeOutQuad, 0.4375f, 0.75f, 0.9375f},
        {easeInOutQuad, 0.125f, 0.5f, 0.875f},
        {easeInCubic, 0.015625f, 0.125f, 0.421875f},
        {easeOutCubic, 0.578125f, 0.875f, 0.984375f},
        {easeInOutQuart, 0.03125f, 0.5f, 0.96875f},
        {easeOutQuint, 0.762695f, 0.96875f, 0.999023f},
        {easeInSine, 0.076120f, 0.292893f, 0.617317f},
        {easeInOutSine, 0.146447f, 0.5f, 0.853553f},
        {easeInExpo, 0.005524f, 0.03125f, 0.176777f},
        {easeInOutExpo, 0.015625f, 0.5f, 0.984375f},
        {easeOutCirc, 0.661438f, 0.866025f, 0.968246f},
        {easeOutBounce, 0.472656f, 0.765625f, 0.972656f},
        {easeInBounce, 0.027344f, 0.234375f, 0.527344f},
        {easeInBack, -0.064137f, -0.087698f, 0.182590f},
        {easeInOutBack, -0.099682f, 0.5f, 1.099682f},
        {easeInElastic, -0.005524f, -0.015625f, 0.088388f},
        {easeOutElastic, 0.911612f, 1.015625f, 1.005524f},
        {easeInOutElastic, -0.007813f, 0.5f, 1.007813f},
        {animationCurve, 0.25f, 0.5f, 0.75f},
    };
    // The table has six decimals, hence the tolerance.
    for (const Case& c : cases) {
        EXPECT_NEAR(Ease(c.type, 0.25f), c.quarter, 2e-6) << EnumName(c.type);
        EXPECT_NEAR(Ease(c.type, 0.5f), c.half, 2e-6) << EnumName(c.type);
        EXPECT_NEAR(Ease(c.type, 0.75f), c.threeQuarters, 2e-6) << EnumName(c.type);
    }
    // The exponential equations miss their ends by 2^-10. Ease gives the bare result; it is the
    // tween that sets the exact end.
    EXPECT_EQ(Ease(easeInExpo, 0), 0.0009765625f);
    EXPECT_EQ(Ease(easeOutExpo, 1), 1 - 0.0009765625f);
    EXPECT_NEAR(Ease(easeInBack, 0.5f, 2), 0.125f - 0.125f * 2 * 1.70158f, 1e-6); // a wider swing
    // Pins the numbers of two types, so that a type inserted or moved before them is noticed.
    EXPECT_EQ(static_cast<int>(animationCurve), 38);
    EXPECT_EQ(EnumName(static_cast<TweenEaseType>(16)), "easeInOutSine");
}

TEST(AnimationCurveTest, PassesItsKeys) {
    AnimationCurve curve;
    // Keys are a time and a value, divided by semicolons. Before the first key and behind the last
    // the curve keeps the value of that key.
    ASSERT_TRUE(ParseText(TypeOf<AnimationCurve>(), "0 0; 0.4 1; 1 0", &curve));
    EXPECT_EQ(curve.Evaluate(-1), 0);
    EXPECT_EQ(curve.Evaluate(0.4f), 1);
    EXPECT_NEAR(curve.Evaluate(0.39f), 1, 0.01); // no corner at the summit
    EXPECT_EQ(curve.Evaluate(2), 0);

    // With four numbers to a key and 1 as the last two, the curve is a straight line. The loop
    // wraps time into the range of the keys in both directions: 7.25 becomes 0.25 and -0.25
    // becomes 0.75.
    ASSERT_TRUE(ParseText(TypeOf<AnimationCurve>(), "loop; 0 0 1 1; 1 1 1 1", &curve));
    EXPECT_NEAR(curve.Evaluate(0.3f), 0.3f, 1e-6);
    EXPECT_NEAR(curve.Evaluate(7.25f), 0.25f, 1e-5);
    EXPECT_NEAR(curve.Evaluate(-0.25f), 0.75f, 1e-5);

    AnimationCurve copy;
    ASSERT_TRUE(ParseText(TypeOf<AnimationCurve>(), FormatText(TypeOf<AnimationCurve>(), &curve), &copy));
    EXPECT_EQ(copy, curve);
    // Refused are two keys at the same time, a key of one or of three numbers, and what isn't a
    // number.
    for (const char* wrong : {"0 0; 0 1", "1", "0 0 1", "a b"})
        EXPECT_FALSE(ParseText(TypeOf<AnimationCurve>(), wrong, &copy)) << wrong;
}

class TweenTest : public testing::Test {
protected:
    void SetUp() override { Clock::Reset(); }
    void TearDown() override {
        // Tweens that a test leaves running, such as endless ones, would otherwise go on in the
        // next test. They go before the object they belong to.
        TweenRunner::Instance().Clear();
        DestroyNow(&object);
    }
    static void Frame(double seconds = 0.1) {
        // The clock has to move first, because the runner takes the time from it.
        Clock::Advance(seconds);
        TweenRunner::Instance().Step();
    }
    auto Note() {
        // Rounds to three decimals so that values can be compared exactly: a third becomes 0.333.
        return [this](float value) { values.push_back(std::round(value * 1000) / 1000); };
    }
    auto NoteEnd() {
        // The action belongs to the object, as do the tweens that use it.
        return Action<void()>(&object, [this] { values.push_back(End); });
    }

    // Lies outside the range of values the tweens here produce, so it can't be mistaken for one.
    static constexpr float End = -99;
    using Values = std::vector<float>;
    Values values;
    SceneObject& object = SceneObject::Create();
};

TEST_F(TweenTest, CountsFromItsStart) {
    // The 3 seconds pass before the tween is made and must not count; its first step still gives
    // 0.
    Clock::Advance(3); // a long frame, in which it begins
    TweenHandle tween = Tween::Value(&object, {0, 1}, 0.3f, Note(), {.onEnd = NoteEnd()});
    TweenRunner::Instance().Step();
    EXPECT_EQ(values, Values{0});
    object.SetActive(false); // doesn't matter
    for (int i = 0; i < 2; ++i) Frame();
    EXPECT_TRUE(tween.IsRunning());
    // The third frame reaches 0.3 and notes the end value and the callback. The fourth adds
    // nothing, as the tween is gone.
    for (int i = 0; i < 2; ++i) Frame();
    EXPECT_EQ(values, (Values{0, 0.333f, 0.667f, 1, End}));
    EXPECT_FALSE(tween.IsRunning());
}

TEST_F(TweenTest, RepeatsInPasses) {
    struct Case {
        TweenOptions options;
        Values expected; // in steps of half a pass
    };
    // A pass lasts two frames. No repeats means one pass. At the border of two passes the new
    // pass's start is noted and not the old one's end, unless every pass ends with a callback:
    // then the frame notes 1, End and 0. There and back an even number of times ends at 0, an odd
    // number at 1. During a delay nothing is noted.
    const Case cases[] = {
        {{.repeats = 0}, {0, 0.5f, 1, End}},
        {{.ease = easeOutExpo, .repeats = 1}, {0, 0.969f, 1, End}}, // its equation never reaches 1
        {{.repeats = 2}, {0, 0.5f, 0, 0.5f, 1, End}},
        {{.repeats = 2, .loop = once}, {0, 0.5f, 1, End}},
        {{.repeats = 2, .loop = pingPong}, {0, 0.5f, 1, 0.5f, 0, End}},
        {{.repeats = 3, .loop = pingPong}, {0, 0.5f, 1, 0.5f, 0, 0.5f, 1, End}},
        {{.repeats = -1, .endsEveryPass = true}, {0, 0.5f, 1, End, 0, 0.5f, 1, End, 0, 0.5f, 1, End, 0, 0.5f}},
        {{.delay = 0.2f}, {0, 0.5f, 1, End}},
        {{.ease = punch}, {0, 0.085f, 0, End}},
    };
    for (const Case& c : cases) {
        values.clear();
        TweenOptions options = c.options;
        options.onEnd = NoteEnd();
        TweenHandle tween = Tween::Value(&object, {0, 1}, 0.2f, Note(), std::move(options));
        // This step without passing time notes the start value; the seven frames then give three
        // and a half passes.
        TweenRunner::Instance().Step();
        for (int i = 0; i < 7; ++i) Frame();
        EXPECT_EQ(values, c.expected) << &c - cases;
        // The endless case would otherwise write into the list of the next one.
        tween.Cancel();
    }
}

TEST_F(TweenTest, OneLongFrameEndsEveryPassInIt) {
    int ends = 0;
    Tween::Value(&object, {0, 1}, 0.1f, Note(),
                 {.repeats = 5, .onEnd = {&object, [&] { ++ends; }}, .endsEveryPass = true});
    // 0.35 seconds hold three passes of 0.1 and half of the fourth. The next frame is long enough
    // for a thousand passes but may end only the two that are left.
    Frame(0.35);
    EXPECT_EQ(ends, 3);
    EXPECT_EQ(values.back(), 0.5f);
    Frame(100);
    EXPECT_EQ(ends, 5);
}

TEST_F(TweenTest, LengthZeroSetsTheEndAtOnceAndCallsBackLater) {
    Transform& transform = object.GetTransform();
    Tween::LocalMove(transform, Vector3{5, 0}, 0, {.onEnd = NoteEnd()});
    // The value is there before the runner steps, while the callback waits for the step. Code that
    // starts a tween thus isn't called back from within its own call.
    EXPECT_EQ(transform.LocalPosition().x, 5);
    EXPECT_EQ(values, Values{});
    TweenRunner::Instance().Step();
    EXPECT_EQ(values, Values{End});

    // One that begins in the callback of another belongs to the next phase.
    values.clear();
    Tween::DelayedCall(&object, 0, [&] { Tween::DelayedCall(&object, 0, [&] { values.push_back(1); }); });
    Frame();
    EXPECT_EQ(values, Values{});
    Frame();
    EXPECT_EQ(values, Values{1});
}

TEST_F(TweenTest, ScaledTimeStandsStillWithTheTimeScale) {
    Tween::DelayedCall(&object, 0.2f, [&] { values.push_back(1); });
    Tween::DelayedCall(&object, 0.2f, [&] { values.push_back(2); }, /*isRealTime=*/true);
    Clock::SetTimeScale(0);
    // Half a second goes by, but for the scaled call no time at all. It needs its full 0.2 seconds
    // once the scale is back at 1.
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_EQ(values, Values{2});
    Clock::SetTimeScale(1);
    for (int i = 0; i < 2; ++i) Frame();
    EXPECT_EQ(values, (Values{2, 1}));
}

TEST_F(TweenTest, EndsEarly) {
    TweenOptions options{.delay = 5, .repeats = 2, .loop = pingPong};
    options.onStart = {&object, [&] { values.push_back(7); }};
    options.onEnd = NoteEnd();
    TweenHandle tween = Tween::Value(&object, {0, 1}, 1, Note(), options);
    // Finish doesn't wait for the delay: it calls onStart, sets the last value, here 0 after two
    // passes there and back, and calls onEnd. A second call does nothing.
    tween.Finish();
    EXPECT_EQ(values, (Values{7, 0, End})); // where its way back ends
    EXPECT_FALSE(tween.IsRunning());
    tween.Finish();

    values.clear();
    // Three ways to stop without the end callback: cancelled before it starts, its object
    // destroyed, and cancelled from its own setter. The last one works because the setter first
    // runs in a frame, when the handle has been assigned.
    Tween::Value(&object, {0, 1}, 1, Note(), options).Cancel();
    SceneObject& other = SceneObject::Create();
    Tween::Value(&other, {0, 1}, 0.1f, Note(), {.onEnd = NoteEnd()});
    TweenHandle self;
    self = Tween::Value(&object, {0, 1}, 0.1f, [&](float) { self.Cancel(); }, {.onEnd = NoteEnd()});
    DestroyNow(&other);
    // Six seconds are more than the delay of 5, so a cancelled tween that still lived would show
    // itself.
    for (int i = 0; i < 60; ++i) Frame();
    EXPECT_EQ(values, Values{});
}

TEST_F(TweenTest, StartsFromWhatTheTargetShowsAfterTheDelay) {
    Transform& transform = object.GetTransform();
    Tween::LocalMove(transform, TweenAxis::Y, 10, 0.2f, {.delay = 0.1f});
    // Set after the tween is made but before its delay ends. The way therefore begins at y = 4,
    // and half of it is 7; x isn't touched.
    transform.SetLocalPosition({3, 4});
    Frame();
    Frame();
    EXPECT_EQ(transform.LocalPosition(), (Vector3{3, 7}));
    Frame();
    EXPECT_EQ(transform.LocalPosition(), (Vector3{3, 10}));

    // A loop type given as the ease is taken as the loop: 45 degrees on the way there, 90 at the
    // turn, and 45 again on the way back.
    Tween::Rotate(transform, {0, 0, 1}, 90, 0.2f, {.ease = pingPong, .repeats = 2});
    Frame();
    EXPECT_NEAR(transform.LocalEulerAngles().z, 45, 0.01);
    Frame();
    Frame();
    EXPECT_NEAR(transform.LocalEulerAngles().z, 45, 0.01);
}

TEST_F(TweenTest, FadesAndTints) {
    SceneObject& rect = SceneObject::CreateRect("Rect", &object);
    Ref<Image> image = rect.AddComponent<Image>();
    Ref<CanvasGroup> group = rect.AddComponent<CanvasGroup>();
    Tween::Tint(*image, Color{0, 0, 1, 1}, 0.2f);
    Tween::Fade(*group, {1, 0.5f}, 0.2f);
    Frame();
    EXPECT_EQ(image->GetColor(), (Color{0.5f, 0.5f, 1, 1}));
    EXPECT_EQ(group->Alpha(), 0.75f);
    Frame();
    // Changes only alpha and starts from the colour the tint has left.
    Tween::Fade(*image, 0, 0.2f);
    Frame();
    EXPECT_EQ(image->GetColor(), (Color{0, 0, 1, 0.5f}));
}

TEST_F(TweenTest, AHookReplacesValues) {
    TweenHandle tween = Tween::Value(&object, {0, 1}, 0.4f, Note());
    // A quarter of the way is 0.25, which the hook doubles. Without it the next frame gives a
    // plain 0.5, so the two values are equal.
    tween.SetHook<float>({&object, [](float value) { return value * 2; }});
    Frame();
    tween.SetHook<float>(nullptr);
    Frame();
    EXPECT_EQ(values, (Values{0.5f, 0.5f}));
}

// The tweens of a new scene begin in the frame that loads it, which is long.
TEST_F(TweenTest, LoadingASceneCostsItsTweensNoTime) {
    Clock::Advance(0.1);
    Tween::Value(&object, {0, 1}, 1, Note());
    // Raises the event by hand, as loading a scene would.
    Scenes::OnLoaded()("Lobby");
    TweenRunner::Instance().Step();
    // Three seconds would finish this tween of one second, yet it must still show 0. Only the
    // frame after that counts.
    Frame(3);
    Frame(0.25);
    EXPECT_EQ(values, (Values{0, 0, 0.25f}));
}

} // namespace
