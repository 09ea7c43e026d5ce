/*
 * Checks parts that slide in from a hidden place and out again. MakeMover builds a bar that rests
 * at height 10 and hides at 110, and Way writes down its height after each tenth of a second, so
 * that a whole motion becomes one string to compare. Note and Heard show whether and when a move
 * told of its end.
 */
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "tests/app/FrameFixture.h"
#include "tests/ui/MotionFixture.h"

namespace {

class MoversTest : public MotionFixture {
protected:
    // It rests at 10 and hides 100 further up.
    AppearDisappearMoveUIObject& MakeMover(const std::string& fields = "") {
        Show("<Rect name='bar' position='0 10'><AppearDisappearMoveUIObject _disAppearPosition='0 100 0' "
             "_directOnOffObj='light' " +
             fields + "/></Rect><Rect name='light'/>");
        return Get<AppearDisappearMoveUIObject>("bar");
    }
    static float Place() { return At("bar").GetRect().AnchoredPosition().y; }
    // The places after each tenth of a second.
    static std::string Way(int tenths) {
        std::string way;
        for (int i = 0; i < tenths; ++i) {
            Pass(0.1);
            way += std::to_string(std::lround(Place())) + " ";
        }
        return way;
    }
};

TEST_F(MoversTest, SlidesInFromItsHiddenPlace) {
    AppearDisappearMoveObject& mover = MakeMover();
    mover.AppearAction(-1, 0, Note("here"));
    // The bar is put at its hidden place by the call itself, before a frame has passed.
    EXPECT_EQ(Place(), 110);
    EXPECT_TRUE(mover.IsAppear() && mover.IsAction());
    EXPECT_EQ(Way(2), "60 10 ");
    EXPECT_FALSE(mover.IsAction());
    // The bar is there already, so it stays and "again" is not told; the last check finds "here"
    // alone.
    mover.AppearAction(-1, 0, Note("again"));
    EXPECT_EQ(Way(1), "10 ");
    // Lasts 0.1 seconds after a delay of 0.1. IsAppear changes with the call, though the bar still
    // rests at 10 during the delay.
    mover.DisAppearAction(0.1f, 0.1f);
    EXPECT_FALSE(mover.IsAppear());
    EXPECT_EQ(Way(3), "10 110 110 ");
    EXPECT_EQ(Heard(), "here@0.20 ");
}

TEST_F(MoversTest, SwitchesOthersWithIt) {
    AppearDisappearMoveObject& mover = MakeMover("_startDisAppear='true'");
    Ref<SceneObject> light = canvas->Find("light");
    EXPECT_EQ(Place(), 110);
    EXPECT_FALSE(light->IsActive());
    // It is hidden from the start, so the move is skipped and "gone" is not told.
    mover.DisAppearAction(-1, 0, Note("gone"));
    mover.AppearAction();
    // The light is switched by the call and does not wait for the motion: no frame passes here.
    EXPECT_TRUE(light->IsActive());
    mover.DisAppearAction();
    EXPECT_FALSE(light->IsActive());
    EXPECT_EQ(Heard(), "");
}

TEST_F(MoversTest, AMoveThatIsUnderWayGoesOn) {
    AppearDisappearMoveObject& mover = MakeMover();
    mover.AppearAction(0.2f);
    Pass(0.1);
    mover.DisAppearAction(0.4f);
    Pass(0.1);
    // The newer move starts from the rest place, not from the 60 reached so far: after 0.1 of its
    // 0.4 seconds that is 10 + 100 / 4 = 35.
    EXPECT_EQ(Place(), 35) << "the newer one counts, until the other one ends";
    EXPECT_EQ(Way(3), "60 85 110 ");
}

TEST_F(MoversTest, CanMoveWhileTheGameStandsStill) {
    AppearDisappearMoveObject& mover = MakeMover("_ignoreTimeScale='true'");
    Clock::SetTimeScale(0);
    mover.AppearAction();
    // The same way as at normal speed, though the game's time stands still.
    EXPECT_EQ(Way(2), "60 10 ");
}

using SceneMoversTest = FrameFixture;

TEST_F(SceneMoversTest, TheSceneSendsThemAway) {
    SceneObject& object = SceneObject::Create("Bar");
    Ref<AppearDisappearMoveObject> mover = object.AddComponent<AppearDisappearMoveObject>();
    mover->AppearAction(0.5f);
    // Comes before the half second of appearing has even begun to pass, and must count at once.
    Scene().AllDisappearAction();
    EXPECT_FALSE(mover->IsAppear());
    EXPECT_EQ(Scene().GetMaxAppearDisappearDurationTime(), 0);
}

} // namespace
