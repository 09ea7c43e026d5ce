/*
 * Checks the bursts that appear under touching fingers. The scene holds a hidden burst to copy;
 * Touch feeds one finger for each place, and Bursts counts the active copies. A small test of the
 * frame rate text follows.
 */
#include "client/ui/TouchParticle.h"
#include "client/app/GameManager.h"
#include "client/app/screen/FPSDisplay.h"
#include "tests/ui/MotionFixture.h"

namespace {

class TouchParticleTest : public MotionFixture {
protected:
    void SetUp() override {
        MotionFixture::SetUp();
        GameManager::Instance();
        // The burst that is copied is inactive and so isn't counted. The pool holds 2, fewer than
        // the three fingers used below, so it has to grow.
        Show("<TouchParticle _skeletonGraphic='burst' _poolParent='bursts' _rectTransform='.' _poolCount='2'/>"
             "<Rect name='bursts' anchor='fill'><Rect name='burst' active='false'>"
             "<SkeletonGraphic data='App/Burst' realTime='true'/></Rect></Rect>");
    }
    static void Touch(const std::vector<Vector2>& places) {
        // The index serves as the finger's number, so the places count as separate fingers and not
        // as one that moves.
        for (size_t i = 0; i < places.size(); ++i)
            Input::Feed({.kind = Kind::TouchDown, .finger = static_cast<int>(i), .position = places[i]});
        Frames(1);
    }
    static int Bursts() {
        std::vector<SceneObject*> all = At("bursts").Children();
        return static_cast<int>(std::count_if(all.begin(), all.end(), [](auto* burst) { return burst->IsActive(); }));
    }
};

TEST_F(TouchParticleTest, EachFingerBringsABurst) {
    Input::SetMultiTouch(true); // as in a dance
    Touch({{100, 100}, {200, 100}, {300, 600}});
    EXPECT_EQ(Bursts(), 3);
    Pass(0.1); // the fingers stay
    EXPECT_EQ(Bursts(), 3);
    Pass(0.6);
    EXPECT_EQ(Bursts(), 0);
}

TEST_F(TouchParticleTest, NothingShowsWhileItIsOffOrTheGameIsPaused) {
    TouchParticle::Instance()->IsVisibleEffect(/*active=*/false);
    Touch({{100, 100}});
    EXPECT_EQ(Bursts(), 0);
    // Switched on again so that the pause alone can keep the next burst away.
    TouchParticle::Instance()->IsVisibleEffect(/*active=*/true);
    GameManager::Instance().Pause(/*tutorialPause=*/false);
    Touch({{100, 100}});
    EXPECT_EQ(Bursts(), 0);
    GameManager::Instance().UnPause();
}

TEST(FPSDisplayTest, TellsHowLongAFrameTakes) {
    EXPECT_EQ(FPSDisplay::Describe(0.02f), "20.0 ms (50 fps)");
    EXPECT_TRUE(FPSDisplay::IsGood(0.02f));
    // A frame can be too short as well as too long: 0.01 and 0.04 both fall outside what counts as
    // good, and 0.02 lies within.
    EXPECT_FALSE(FPSDisplay::IsGood(0.01f));
    EXPECT_FALSE(FPSDisplay::IsGood(0.04f));
}

} // namespace
