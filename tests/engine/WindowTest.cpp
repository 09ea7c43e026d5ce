/*
 * Runs the engine with a window of SDL's offscreen driver and follows events to touches, window
 * sizes to screen sizes, and pictures to their pixels. A frame reads events, steps the engine and
 * shows the result, in this order, so an event pushed before it is seen by Input in that same
 * frame. SDL counts y down from the top of the window, while touches count it up from the bottom
 * of the screen. EdgeDrag is tried alone, on rectangles, without a window.
 */
#include "engine/app/Window.h"
#include "engine/app/EdgeDrag.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/app/Worker.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"

#include <SDL.h>
#include <gtest/gtest.h>

namespace {

// A real window that nobody sees, on a monitor of 1024 × 768.
class WindowTest : public testing::Test {
protected:
    // Otherwise the driver would be unloaded with the window, and its leaks had no name to be passed over by.
    static void SetUpTestSuite() { GraphicsDevice::Instance().StartWithoutWindow(); }
    void SetUp() override {
        // SDL looks at this variable when its video starts, so it has to be set before the engine
        // opens the window.
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        Engine::Start({.title = "Test"});
    }
    void TearDown() override { Engine::Shutdown(); }

    static void Frame() {
        Window::ReadEvents();
        Engine::Step(1 / 60.0);
        Window::Show();
    }
    static void Press(uint32_t type, int x, int y) {
        SDL_Event event{};
        event.button = {.type = type, .button = SDL_BUTTON_LEFT, .x = x, .y = y};
        SDL_PushEvent(&event);
    }
};

TEST_F(WindowTest, TheMouseIsAFinger) {
    Press(SDL_MOUSEBUTTONDOWN, 100, 20);
    Frame();
    ASSERT_EQ(Input::Touches().size(), 1u);
    EXPECT_EQ(Input::Touches()[0].finger, 0);
    // The window is 576 high, so 20 below its top is 576 - 20 = 556 above its bottom.
    EXPECT_EQ(Input::Touches()[0].position, Vector2(100, 556)); // y points up
    Press(SDL_MOUSEBUTTONUP, 100, 20);
    Frame();
    EXPECT_TRUE(Input::MouseUp());
}

// No release is pushed here: the loss of focus alone has to end the touch, which stays in the list
// for that frame so that its end can be seen.
TEST_F(WindowTest, AnotherWindowTakesTheFinger) {
    Press(SDL_MOUSEBUTTONDOWN, 100, 20);
    Frame();
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}};
    SDL_PushEvent(&event);
    Frame();
    ASSERT_EQ(Input::Touches().size(), 1u);
    EXPECT_EQ(Input::Touches()[0].phase, TouchPhase::Canceled);
}

TEST_F(WindowTest, FitsItsMonitorAndTurnsWithTheScreen) {
    // The whole width of the monitor at 16 to 9: 1024 × 9 / 16 = 576. Upright it is the whole
    // height that counts: 768 × 9 / 16 = 432.
    EXPECT_EQ(Screen::Size(), Vector2(1024, 576));
    Screen::SetOrientation(Screen::Orientation::Portrait);
    Frame();
    EXPECT_EQ(Screen::Size(), Vector2(432, 768));
    // The lower left corner of the upright window, which is 768 high.
    Press(SDL_MOUSEBUTTONDOWN, 0, 768);
    Frame();
    EXPECT_EQ(Input::Touches()[0].position, Vector2(0, 0));
    Screen::SetOrientation(Screen::Orientation::Landscape);
    Frame();
    EXPECT_EQ(Screen::Size(), Vector2(1024, 576)) << "as before";
}

TEST_F(WindowTest, KeepsASizeThatTheDesktopGives) {
    // The drag rule answers with 100 by 100 whatever it is asked, so a resize wrongly taken for a
    // drag would show in the sizes below. The fill rule gives the screen half the height of a
    // lying window, or a quarter of the width of an upright one.
    Window::SetSizeRules({.drag = [](Rect, Window::Edges) { return Rect{0, 0, 100, 100}; },
                          .fill =
                              [](Vector2 window) {
                                  const bool isUpright = Screen::GetOrientation() == Screen::Orientation::Portrait;
                                  return isUpright ? Vector2(window.x / 4, window.y) : Vector2(window.x, window.y / 2);
                              }});
    // Resizes through SDL and not through Window, as a desktop would do it.
    SDL_SetWindowSize(SDL_GetWindowFromID(1), 1000, 800);
    Frame();
    Frame();
    EXPECT_EQ(Screen::Size(), Vector2(1000, 400));
    // The screen is 400 high in a window of 800, which leaves 200 above and below. It spans 200 to
    // 600 from the top, so 600 is its lower edge.
    Press(SDL_MOUSEBUTTONDOWN, 0, 600);
    Frame();
    EXPECT_EQ(Input::Touches()[0].position, Vector2(0, 0)) << "the screen stands in the middle";
    Screen::SetOrientation(Screen::Orientation::Portrait);
    Frame();
    // The window keeps its 1000 by 800 when the screen turns; only the part that is filled
    // changes, to 1000 / 4 = 250 by the full height.
    EXPECT_EQ(Screen::Size(), Vector2(250, 800));
}

// A drag is told once, at the first call after the button is released, and only if the button was
// held while the rectangle changed. Each case goes through the same calls: unchanged, changed,
// released, and released again.
TEST(EdgeDrag, IsAnEdgeThatThePlayerMoves) {
    constexpr Rect before{100, 100, 1280, 720};
    struct Case {
        const char* what;
        Rect after;
        bool isHeld;
        std::string edges;
    };
    // Rectangles are place and size. In the second case 90 + 1290 = 1380 and 50 + 770 = 820 are
    // the right and bottom edges from before, so only left and top have moved. In the third all
    // edges move by 200 and the size stays, which is no resize. In the fourth all edges move by
    // different amounts, which no single edge or corner under the mouse can do.
    const Case cases[] = {
        {"the right edge", {100, 100, 1400, 720}, true, "right "},
        {"the upper left corner", {90, 50, 1290, 770}, true, "left top "},
        {"the window itself", {300, 300, 1280, 720}, true, ""},
        {"to the edge of the desktop, which halves it", {0, 0, 960, 1080}, true, ""},
        {"nothing, but the desktop changes it", {100, 100, 1400, 720}, false, ""},
    };
    for (const Case& each : cases) {
        EdgeDrag drag(before);
        EXPECT_FALSE(drag.Follow(before, false));
        EXPECT_FALSE(drag.Follow(each.after, each.isHeld)) << "not before it is released";
        // Stays empty both when there is no answer and when an answer names no edge; the cases do
        // not tell these apart.
        std::string edges;
        if (const std::optional<Window::Edges> dragged = drag.Follow(each.after, false))
            edges = std::string(dragged->left ? "left " : "") + (dragged->top ? "top " : "") +
                    (dragged->right ? "right " : "") + (dragged->bottom ? "bottom " : "");
        EXPECT_EQ(edges, each.edges) << "dragged: " << each.what;
        EXPECT_FALSE(drag.Follow(each.after, false)) << "once";
    }
}

// Other threads unpack them: it makes no difference who comes first, nor whether the picture is still wanted.
TEST_F(WindowTest, PicturesAreThereWhenTheyAreNeeded) {
    const std::string file = ImageData(300, 200, Color32(10, 20, 30, 255)).EncodePng();
    const std::shared_ptr<Texture> needed = Texture::Read(file), waiting = Texture::Read(file);
    Texture::Read(file); // and dropped
    // Asks without waiting for the workers, so the pixels must be right even if unpacking has not
    // finished. The last pixel is looked at, since it is the one a half-filled picture would lack.
    EXPECT_EQ(needed->Pixels().At(299, 199), Color32(10, 20, 30, 255));
    // A result that arrives later must not overwrite pixels set by hand. Waiting for all workers
    // first gives such a result the chance to do so before the check below.
    needed->SetPixels(ImageData(1, 1, Color32(1, 2, 3, 4)));
    Worker::WaitForAll();
    EXPECT_EQ(waiting->Pixels().At(299, 199), Color32(10, 20, 30, 255));
    EXPECT_EQ(needed->Pixels().At(0, 0), Color32(1, 2, 3, 4));
}

TEST_F(WindowTest, DrawsWhatItShows) {
    SceneObject::Create().AddComponent<Camera>()->SetBackground({1, 0.2f, 0, 1});
    Frame();
    // Green is 0.2 × 255 = 51. The point only has to lie within the 1024 by 576 of the screen, as
    // the background fills it all.
    EXPECT_EQ(Drawing::TakePicture().At(640, 360), Color32(255, 51, 0));
}

} // namespace
