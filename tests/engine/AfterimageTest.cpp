/*
 * Leaves an afterimage of a window, destroys the window at once and reads pixels to follow the
 * fading. The steps share one picture and one clock, so their order matters.
 */
#include "engine/ui/Afterimage.h"

#include "engine/render/GraphicsDevice.h"
#include "engine/ui/Image.h"
#include "tests/engine/WidgetTest.h"

namespace {

class AfterimageTest : public WidgetTest {};

TEST_F(AfterimageTest, FadesWithoutItsWindowAndTakesNoTouches) {
    GraphicsDevice::Instance().StartWithoutWindow();
    Camera::Main()->SetBackground({0, 0, 0, 1});
    SceneObject& window = Make(R"(<Rect size="300 300"><Image color="#FF0000"/></Rect>
        <Rect size="100 100"><Canvas overrideSorting="true" sortingOrder="1"/><Rect anchor="fill"><Image color="#0000FF"/></Rect></Rect>)");
    Afterimage::Leave(window, 0.1f);
    DestroyNow(window);
    // At 540 only the large red square is seen; 640 is the middle, where the blue canvas lies
    // above it.
    auto at = [](int x) { return Drawing::TakePicture().At(x, 360); };
    EXPECT_EQ(at(540), Color32(255, 0, 0));
    EXPECT_EQ(at(640), Color32(0, 0, 255));
    EXPECT_TRUE(Canvas::HitTest({640, 360}).empty());
    // The fading must go on all the same, so it can't depend on scaled time.
    Clock::SetTimeScale(0); // the game is paused
    Frames(2);
    // Part of the way through, the red over black has dimmed but not gone.
    EXPECT_LT(at(540).r, 200);
    EXPECT_GT(at(540).r, 100);
    Frames(5);
    EXPECT_EQ(at(540), Color32(0, 0, 0));
    // Once faded, the afterimage removes its own object.
    EXPECT_FALSE(Scenes::Find("Afterimage"));
}

} // namespace
