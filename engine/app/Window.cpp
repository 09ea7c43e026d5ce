#include "engine/app/Window.h"

#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/device/local/KeyFingers.h"
#include "engine/input/Input.h"
#include "engine/render/GraphicsDevice.h"

#include <SDL.h>

namespace {

constexpr SDL_FingerID NoFinger = -1, Mouse = -2;

struct State {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    Screen::Orientation orientation = Screen::Orientation::Landscape; // for which the window was sized
    std::vector<SDL_FingerID> fingers{NoFinger};                      // the place is the number of the finger
    KeyFingers keys;
    std::optional<Rect> typingPlace;
    Window::SizeRules rules;
    Rect place; // where the player has put it
} state;

struct Size {
    int width, height;
};

Size PixelSize() {
    Size size{};
    SDL_GL_GetDrawableSize(state.window, &size.width, &size.height);
    return size;
}

// The window manager measures in points, of which some displays have fewer than pixels.
float PixelsPerPoint() {
    int width, height;
    SDL_GetWindowSize(state.window, &width, &height);
    return width > 0 ? static_cast<float>(PixelSize().width) / width : 1;
}

void Resize(Size pixels) {
    float scale = PixelsPerPoint();
    SDL_SetWindowSize(state.window, static_cast<int>(std::lround(pixels.width / scale)),
                      static_cast<int>(std::lround(pixels.height / scale)));
}

bool FillsDesktop() {
    return SDL_GetWindowFlags(state.window) & (SDL_WINDOW_FULLSCREEN_DESKTOP | SDL_WINDOW_MAXIMIZED);
}

void FitScreen() {
    auto [width, height] = PixelSize();
    if (width < 1 || height < 1) return;
    if (FillsDesktop() && state.rules.fill) {
        Vector2 size = state.rules.fill(Vector2(width, height));
        return Screen::SetSize(static_cast<int>(size.x), static_cast<int>(size.y));
    }
    bool isPortrait = Screen::GetOrientation() == Screen::Orientation::Portrait;
    if (isPortrait && width > height) width = std::max(height * 9 / 16, 1);
    if (!isPortrait && height > width) height = std::max(width * 9 / 16, 1);
    Screen::SetSize(width, height);
}

void FollowOrientation() {
    if (state.orientation == Screen::GetOrientation()) return;
    state.orientation = Screen::GetOrientation();
    auto [width, height] = PixelSize();
    bool isPortrait = state.orientation == Screen::Orientation::Portrait;
    if ((width > height) == isPortrait) Resize({height, width});
    FitScreen();
}

Rect FindPlace() {
    int x, y, width, height;
    SDL_GetWindowPosition(state.window, &x, &y);
    SDL_GetWindowSize(state.window, &width, &height);
    float scale = PixelsPerPoint();
    return {x * scale, y * scale, width * scale, height * scale};
}

// While the player still holds an edge, the window manager would take back what we change.
void FollowDragging() {
    Rect place = FindPlace(), before = state.place;
    bool isResized = place.Size() != before.Size();
    if (isResized && SDL_GetGlobalMouseState(nullptr, nullptr)) return;
    state.place = place;
    if (!isResized || FillsDesktop() || !state.rules.drag) return;
    Rect wanted = state.rules.drag(place, {.left = place.x != before.x,
                                           .top = place.y != before.y,
                                           .right = place.XMax() != before.XMax(),
                                           .bottom = place.YMax() != before.YMax()});
    if (wanted == place) return;
    float scale = PixelsPerPoint();
    Resize({static_cast<int>(wanted.width), static_cast<int>(wanted.height)});
    SDL_SetWindowPosition(state.window, static_cast<int>(wanted.x / scale), static_cast<int>(wanted.y / scale));
    state.place = FindPlace();
}

void FollowTyping() {
    if (state.typingPlace == Input::TypingPlace()) return;
    state.typingPlace = Input::TypingPlace();
    if (!state.typingPlace) return SDL_StopTextInput();
    float scale = PixelsPerPoint();
    const Rect& place = *state.typingPlace;
    SDL_Rect points{static_cast<int>(place.x / scale), static_cast<int>((Screen::Height() - place.YMax()) / scale),
                    static_cast<int>(place.width / scale), static_cast<int>(place.height / scale)};
    SDL_SetTextInputRect(&points);
    SDL_StartTextInput();
}

// From the upper left corner of the window to pixels from the lower left corner of the screen.
Vector2 ScreenPoint(float x, float y) {
    auto [width, height] = PixelSize();
    return {x - (width - Screen::Width()) / 2, height - y - (height - Screen::Height()) / 2};
}

// A finger has the lowest free number while it is down.
void FeedTouch(Input::Event::Kind kind, SDL_FingerID id, Vector2 position) {
    auto slot = std::ranges::find(state.fingers, id);
    if (slot == state.fingers.end() && kind == Input::Event::Kind::TouchDown) {
        slot = std::ranges::find(state.fingers, NoFinger);
        if (slot == state.fingers.end()) slot = state.fingers.insert(slot, id);
    }
    if (slot == state.fingers.end()) return;
    *slot = kind == Input::Event::Kind::TouchUp ? NoFinger : id;
    Input::Feed({.kind = kind, .finger = static_cast<int>(slot - state.fingers.begin()), .position = position});
}

KeyCode FindKey(SDL_Keycode key) {
    auto inRow = [&](SDL_Keycode first, KeyCode meaning) {
        return static_cast<KeyCode>(static_cast<int>(meaning) + key - first);
    };
    if (key >= SDLK_a && key <= SDLK_z) return inRow(SDLK_a, KeyCode::A);
    if (key >= SDLK_0 && key <= SDLK_9) return inRow(SDLK_0, KeyCode::Num0);
    if (key >= SDLK_F1 && key <= SDLK_F12) return inRow(SDLK_F1, KeyCode::F1);
    if (key >= SDLK_KP_1 && key <= SDLK_KP_0) return inRow(SDLK_KP_1, KeyCode::Keypad1);
    switch (key) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return KeyCode::Escape;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return KeyCode::Return;
    case SDLK_BACKSPACE: return KeyCode::Backspace;
    case SDLK_DELETE: return KeyCode::Delete;
    case SDLK_TAB: return KeyCode::Tab;
    case SDLK_LEFT: return KeyCode::Left;
    case SDLK_RIGHT: return KeyCode::Right;
    case SDLK_UP: return KeyCode::Up;
    case SDLK_DOWN: return KeyCode::Down;
    case SDLK_HOME: return KeyCode::Home;
    case SDLK_END: return KeyCode::End;
    case SDLK_SPACE: return KeyCode::Space;
    case SDLK_LCTRL:
    case SDLK_RCTRL: return KeyCode::LeftControl;
    case SDLK_LSHIFT:
    case SDLK_RSHIFT: return KeyCode::LeftShift;
    case SDLK_LALT: return KeyCode::LeftAlt;
    default: return KeyCode::None;
    }
}

void ReadMouse(const SDL_Event& event) {
    using Kind = Input::Event::Kind;
    float scale = PixelsPerPoint();
    if (event.type == SDL_MOUSEMOTION) {
        Vector2 position = ScreenPoint(event.motion.x * scale, event.motion.y * scale);
        bool isHovering = !(event.motion.state & SDL_BUTTON_LMASK) && state.fingers[0] == NoFinger;
        if (isHovering)
            Input::Feed({.kind = Kind::TouchMove, .position = position});
        else
            FeedTouch(Kind::TouchMove, Mouse, position);
    } else if (event.button.button == SDL_BUTTON_LEFT) {
        FeedTouch(event.type == SDL_MOUSEBUTTONDOWN ? Kind::TouchDown : Kind::TouchUp, Mouse,
                  ScreenPoint(event.button.x * scale, event.button.y * scale));
    }
}

void ReadFinger(const SDL_TouchFingerEvent& event) {
    using Kind = Input::Event::Kind;
    auto [width, height] = PixelSize();
    Kind kind = event.type == SDL_FINGERDOWN ? Kind::TouchDown
                : event.type == SDL_FINGERUP ? Kind::TouchUp
                                             : Kind::TouchMove;
    FeedTouch(kind, event.fingerId, ScreenPoint(event.x * width, event.y * height));
}

void ReadKey(const SDL_KeyboardEvent& event) {
    using Kind = Input::Event::Kind;
    const KeyCode key = FindKey(event.keysym.sym);
    const bool isDown = event.type == SDL_KEYDOWN;
    Input::Feed({.kind = isDown ? Kind::KeyDown : Kind::KeyUp, .key = key});
    if (isDown)
        state.keys.Press(key);
    else
        state.keys.Release(key);
}

void ReadWindowEvent(const SDL_WindowEvent& event) {
    switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED: return FitScreen();
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_HIDDEN: return Engine::SetInBackground(true);
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_MAXIMIZED:
    case SDL_WINDOWEVENT_SHOWN: return Engine::SetInBackground(false);
    }
}

void Read(const SDL_Event& event) {
    using Kind = Input::Event::Kind;
    switch (event.type) {
    case SDL_QUIT: return Engine::Quit();
    case SDL_WINDOWEVENT: return ReadWindowEvent(event.window);
    case SDL_MOUSEMOTION:
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: return ReadMouse(event);
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: return ReadFinger(event.tfinger);
    case SDL_MOUSEWHEEL:
        return Input::Feed({.kind = Kind::Scroll, .position = {event.wheel.preciseX, event.wheel.preciseY}});
    case SDL_KEYDOWN:
    case SDL_KEYUP: return ReadKey(event.key);
    case SDL_TEXTINPUT: return Input::Feed({.kind = Kind::Text, .text = event.text.text});
    case SDL_TEXTEDITING: return Input::Feed({.kind = Kind::Editing, .text = event.edit.text});
    }
}

[[noreturn]] void Fail(const std::string& what) {
    std::string reason = SDL_GetError();
    Window::Close();
    throw std::runtime_error(what + (reason.empty() ? "" : ": " + reason));
}

} // namespace

void Window::Open(const std::string& title) {
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");       // touches come once, as such
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // a phone needs no click to wake its window
    // Without a display, the library would fall back on a window that nobody sees. Tests ask for that one by name.
    bool isSeen = SDL_Init(SDL_INIT_VIDEO) == 0 &&
                  (SDL_GetHint(SDL_HINT_VIDEODRIVER) || std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen");
    SDL_ClearError();
    if (!isSeen) Fail("there is no display to open a window on");
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_ALPHA_SIZE, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    state.window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, Screen::Width(),
                         Screen::Height(), SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!state.window) Fail("the window can't be opened");
    state.context = SDL_GL_CreateContext(state.window);
    if (!state.context) Fail("the graphics card doesn't offer OpenGL ES 3");
    SDL_GL_SetSwapInterval(1);
    SDL_StopTextInput();
    float dots = 0;
    if (SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(state.window), &dots, nullptr, nullptr) == 0 && dots > 0)
        Screen::SetDotsPerInch(dots);
    GraphicsDevice::Instance().StartInWindow();
    state.place = FindPlace();
    FitScreen();
}

void Window::Close() {
    if (state.context) {
        GraphicsDevice::Instance().Shutdown();
        SDL_GL_DeleteContext(state.context);
    }
    if (state.window) SDL_DestroyWindow(state.window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    state = {};
}

bool Window::IsOpen() { return state.window; }

void Window::ReadEvents() {
    if (!state.window) return;
    FollowOrientation();
    FollowDragging();
    FollowTyping();
    for (SDL_Event event; SDL_PollEvent(&event);) Read(event);
    state.keys.Follow();
}

void Window::WaitForEvents(int milliseconds) {
    if (state.window)
        SDL_WaitEventTimeout(nullptr, milliseconds);
    else
        SDL_Delay(milliseconds);
}

void Window::Show() {
    if (!state.window) return;
    auto [width, height] = PixelSize();
    GraphicsDevice::Instance().Present(width, height);
    SDL_GL_SwapWindow(state.window);
}

void Window::SetSizeRules(SizeRules rules) { state.rules = std::move(rules); }
