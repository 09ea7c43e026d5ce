#include "engine/app/Window.h"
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

// A real window that nobody sees.
class WindowTest : public testing::Test {
protected:
    // Otherwise the driver would be unloaded with the window, and its leaks had no name to be passed over by.
    static void SetUpTestSuite() { GraphicsDevice::Instance().StartWithoutWindow(); }
    void SetUp() override {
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
    EXPECT_EQ(Input::Touches()[0].position, Vector2(100, 700)); // y points up
    Press(SDL_MOUSEBUTTONUP, 100, 20);
    Frame();
    EXPECT_TRUE(Input::MouseUp());
}

TEST_F(WindowTest, TurnsWithTheScreen) {
    Screen::SetOrientation(Screen::Orientation::Portrait);
    Frame();
    Frame();
    EXPECT_EQ(Screen::Size(), Vector2(720, 1280));
    Press(SDL_MOUSEBUTTONDOWN, 0, 1280);
    Frame();
    EXPECT_EQ(Input::Touches()[0].position, Vector2(0, 0));
}

TEST_F(WindowTest, GoesWhereTheRuleLetsIt) {
    std::vector<bool> edges;
    Window::SetSizeRules({.drag = [&](Rect place, Window::Edges dragged) {
        edges = {dragged.left, dragged.top, dragged.right, dragged.bottom};
        return Rect{place.x, place.y, place.width, place.width / 2};
    }});
    SDL_Window* window = SDL_GetWindowFromID(1);
    int x, y;
    SDL_GetWindowPosition(window, &x, &y);
    SDL_SetWindowSize(window, 1400, 720);
    Frame();
    EXPECT_EQ(edges, (std::vector<bool>{false, false, true, false}));
    EXPECT_EQ(Screen::Size(), Vector2(1400, 700));
    SDL_SetWindowPosition(window, x - 100, y);
    SDL_SetWindowSize(window, 1500, 700);
    Frame();
    EXPECT_EQ(edges, (std::vector<bool>{true, false, false, false}));
    EXPECT_EQ(Screen::Size(), Vector2(1500, 750));
}

// Other threads unpack them: it makes no difference who comes first, nor whether the picture is still wanted.
TEST_F(WindowTest, PicturesAreThereWhenTheyAreNeeded) {
    const std::string file = ImageData(300, 200, Color32(10, 20, 30, 255)).EncodePng();
    const std::shared_ptr<Texture> needed = Texture::Read(file), waiting = Texture::Read(file);
    Texture::Read(file); // and dropped
    EXPECT_EQ(needed->Pixels().At(299, 199), Color32(10, 20, 30, 255));
    needed->SetPixels(ImageData(1, 1, Color32(1, 2, 3, 4)));
    Worker::WaitForAll();
    EXPECT_EQ(waiting->Pixels().At(299, 199), Color32(10, 20, 30, 255));
    EXPECT_EQ(needed->Pixels().At(0, 0), Color32(1, 2, 3, 4));
}

TEST_F(WindowTest, DrawsWhatItShows) {
    SceneObject::Create().AddComponent<Camera>()->SetBackground({1, 0.2f, 0, 1});
    Frame();
    EXPECT_EQ(Drawing::TakePicture().At(640, 360), Color32(255, 51, 0));
}

} // namespace
