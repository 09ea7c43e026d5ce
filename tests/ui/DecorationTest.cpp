/*
 * Checks motions that decorate a screen: wandering, blinking, shaking, following another object
 * and a streak over a gauge. Each test builds its objects from a template with Show, and compares
 * places, colours or sizes with the numbers in that template, mostly after some frames. Where
 * chance has a part, bounds are checked in place of exact values.
 */
#include "client/ui/motion/ObjectPositionTracker.h"
#include "client/ui/motion/ShakeObject.h"
#include "engine/ui/Image.h"
#include "tests/ui/MotionFixture.h"

namespace {

using DecorationTest = MotionFixture;

TEST_F(DecorationTest, WandersAroundItsPlace) {
    for (const char* isSpline : {"false", "true"}) {
        Show("<Rect name='fly' position='10 5'><RandomMoveObject _moveDistance='100 0' _minAniTime='0.1' "
             "_maxAniTime='0.2' "
             "_isSpline='" +
             std::string(isSpline) + "'/></Rect>");
        float left = 10, right = 10;
        for (int i = 0; i < 300; ++i) {
            Frames(1);
            Vector3 place = At("fly").GetTransform().LocalPosition();
            EXPECT_NEAR(place.y, 5, 1e-4);
            left = std::min(left, place.x);
            right = std::max(right, place.x);
        }
        // The distance of 100 is the whole width around the start: from 10 - 50 = -40 to 10 + 50 =
        // 60. The inner limits 0 and 20 prove that it really moves to both sides; 300 frames are
        // six seconds, enough for about 30 steps or more.
        EXPECT_TRUE(left >= -40 && left < 0 && right <= 60 && right > 20) << left << " " << right;
    }
}

TEST_F(DecorationTest, RestsWhileItIsOff) {
    Show("<Rect name='lamp'><Image/><RandomAlpha _alphaImageList='lamp' _minAniTime='0.2' _maxAniTime='0.2'/></Rect>");
    auto& lamp = Get<Image>("lamp");
    // The shortest and the longest time are equal, so a step takes 0.2 seconds and this is its
    // middle, where the lamp is brightest.
    Pass(0.1);
    EXPECT_NEAR(lamp.GetColor().a, 1, 0.1) << "in and out within a step";
    At("lamp").SetActive(false);
    float alpha = lamp.GetColor().a;
    Pass(0.3);
    EXPECT_EQ(lamp.GetColor().a, alpha);
    lamp.GetObject().SetActive(true);
    Frames(1);
    // Had the old step gone on from where it stopped, the lamp would still be far brighter.
    EXPECT_LT(lamp.GetColor().a, 0.4f) << "a new step";
}

TEST_F(DecorationTest, ShakesAndComesToRest) {
    Show("<Rect name='box' position='3 4'><ShakeObject _shakeDistance='0.05' _shakeMoveTime='0.2'>"
         "<_shakeObjectList><Item transform='box'/></_shakeObjectList></ShakeObject></Rect>");
    Transform& box = At("box").GetTransform();
    Get<ShakeObject>("box").StartShake();
    Pass(0.1);
    float way = std::abs(box.LocalPosition().x - 3);
    // A distance of 0.05 allows up to 5 units here. Halfway through the 0.2 seconds the box must
    // be off its place.
    EXPECT_TRUE(way > 0 && way <= 5) << way;
    Pass(0.2);
    // Compared exactly, so the shake may leave no remainder behind.
    EXPECT_EQ(box.LocalPosition(), Vector3(3, 4, 0));
}

TEST_F(DecorationTest, FollowsAnother) {
    Show(
        "<Rect name='star' position='20 30'/><Rect name='moon' position='40 50'/>"
        "<Rect name='tail' position='1 2'><ObjectPositionTracker target='star' freezeY='true' offSet='5 5 0'/></Rect>");
    Vector3 star = At("star").GetTransform().Position(), moon = At("moon").GetTransform().Position();
    const Transform& tail = At("tail").GetTransform();
    EXPECT_FLOAT_EQ(tail.Position().x, star.x + 5);
    // With freezeY the tail keeps its own height of 2; neither the star's height nor the 5 in the
    // offset counts.
    EXPECT_NEAR(tail.LocalPosition().y, 2, 1e-4);
    Get<ObjectPositionTracker>("tail").SetTarget(&At("moon").GetTransform());
    // No frame is run after SetTarget, so the new target must count at once.
    EXPECT_FLOAT_EQ(tail.Position().x, moon.x + 5);
}

// Also while the game stands still.
TEST_F(DecorationTest, AStreakRunsOverAGauge) {
    Clock::SetTimeScale(0);
    Show("<Rect name='streak' size='200 10'><LevelupGaugeAnimation _speed='1'/></Rect>");
    const RectTransform& streak = At("streak").GetRect();
    // Waits for the next whole second of real time and 0.4 more. The checks fit a run from -100 to
    // 100 within a second: -100 + 0.4 * 200 = -20, and at 0.98 it is at 96 with hardly any width
    // left.
    Pass(std::ceil(Clock::RealTime()) - Clock::RealTime() + 0.4);
    EXPECT_NEAR(streak.LocalPosition().x, -20, 0.1);
    EXPECT_NEAR(streak.Size().x, 100, 0.1);
    Pass(0.58);
    EXPECT_GT(streak.LocalPosition().x, 90);
    EXPECT_LT(streak.Size().x, 5);
}

} // namespace
