/*
 * Turns an SDL window into the engine's screen and input. Open creates the window, its OpenGL ES
 * context and then the WindowPlace; from then on ReadEvents brings size and place up to date and
 * translates SDL's events into Input events, and Show presents the drawn frame. Mouse and fingers
 * both pass through FeedTouch, keys and texts through WindowKeys. One static state is shared by
 * all functions, and Close sets it back to empty, so the null window pointer is what tells that
 * nothing is open.
 */
#include "engine/app/Window.h"

#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/app/WindowKeys.h"
#include "engine/app/WindowPlace.h"
#include "engine/input/Input.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/render/Sprite.h"

#include <SDL.h>

namespace {

// Both live among the ids of real fingers, so that the mouse can hold a number like a finger, and
// a free number is found by searching for NoFinger.
constexpr SDL_FingerID NoFinger = -1, Mouse = -2;

struct State {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    // Empty until the last step of Open, because a WindowPlace needs the finished window. Whatever
    // dereferences it relies on an open window.
    std::optional<WindowPlace> place;
    // Begins with one free entry and never shrinks while the window is open, so ReadMouse may look
    // at fingers[0] without asking for the size.
    std::vector<SDL_FingerID> fingers{NoFinger}; // the place is the number of the finger
    WindowKeys keys;
    std::optional<Rect> typingPlace;
} state;

// Between the window's edges and the screen in its middle.
Vector2 Margin() { return (state.place->PixelSize() - Screen::Size()) / 2; }

// Compares with the last place told to SDL, so that text input is started, moved or stopped only
// when Input's answer changes.
void FollowTyping() {
    if (state.typingPlace == Input::TypingPlace()) return;
    state.typingPlace = Input::TypingPlace();
    if (!state.typingPlace) return SDL_StopTextInput();
    const float scale = state.place->PixelsPerPoint();
    const Rect& place = *state.typingPlace;
    const Vector2 margin = Margin();
    // SDL wants points from the top, the engine has pixels from the bottom, so the upper edge
    // counts. With a margin of 100, a screen 800 high, a YMax of 90 and 2 pixels to a point, y is
    // (100 + 800 - 90) / 2 = 405.
    SDL_Rect points{static_cast<int>((margin.x + place.x) / scale),
                    static_cast<int>((margin.y + Screen::Size().y - place.YMax()) / scale),
                    static_cast<int>(place.width / scale), static_cast<int>(place.height / scale)};
    SDL_SetTextInputRect(&points);
    SDL_StartTextInput();
}

// From the upper left corner of the window to pixels from the lower left corner of the screen.
Vector2 ScreenPoint(float x, float y) {
    // In a window of 1000 x 800 around a screen of 400 x 800 the margin is (300, 0), and (500,
    // 200) becomes (200, 600). Points beside the screen aren't clamped: they come out negative or
    // beyond its size.
    const Vector2 margin = Margin();
    return {x - margin.x, margin.y + Screen::Size().y - y};
}

// A finger has the lowest free number while it is down.
void FeedTouch(Input::Event::Kind kind, SDL_FingerID id, Vector2 position) {
    // With fingers down as 0 and 1, lifting the first frees 0; the next finger gets 0, while the
    // other one stays 1.
    auto slot = std::ranges::find(state.fingers, id);
    if (slot == state.fingers.end() && kind == Input::Event::Kind::TouchDown) {
        slot = std::ranges::find(state.fingers, NoFinger);
        // Inserting may move the vector's storage, so the iterator has to be taken anew from
        // insert.
        if (slot == state.fingers.end()) slot = state.fingers.insert(slot, id);
    }
    // Moves and ends of an id that never went down are dropped here. That is why a cancel for the
    // mouse may be sent without asking whether its button is held.
    if (slot == state.fingers.end()) return;
    const bool isOver = kind == Input::Event::Kind::TouchUp || kind == Input::Event::Kind::TouchCancel;
    *slot = isOver ? NoFinger : id;
    Input::Feed({.kind = kind, .finger = static_cast<int>(slot - state.fingers.begin()), .position = position});
}

void ReadMouse(const SDL_Event& event) {
    using Kind = Input::Event::Kind;
    // SDL gives the mouse in points, ScreenPoint takes pixels.
    float scale = state.place->PixelsPerPoint();
    if (event.type == SDL_MOUSEMOTION) {
        Vector2 position = ScreenPoint(event.motion.x * scale, event.motion.y * scale);
        // A hovering mouse takes no number, so its move goes straight to Input. While finger 0 is
        // down it goes through FeedTouch instead, which drops it unless the mouse itself is
        // pressed.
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
    // Fingers come as fractions of the window, not in points: 0.25 in a window 1000 pixels wide is
    // 250.
    const Vector2 window = state.place->PixelSize();
    Kind kind = event.type == SDL_FINGERDOWN ? Kind::TouchDown
                : event.type == SDL_FINGERUP ? Kind::TouchUp
                                             : Kind::TouchMove;
    FeedTouch(kind, event.fingerId, ScreenPoint(event.x * window.x, event.y * window.y));
}

void ReadWindowEvent(const SDL_WindowEvent& event) {
    switch (event.event) {
    // At once, not in the next Follow: later events in the same queue are converted with the sizes
    // of window and screen.
    case SDL_WINDOWEVENT_SIZE_CHANGED: return state.place->FitScreen();
    case SDL_WINDOWEVENT_FOCUS_LOST: // another window hears of its button's release
        return FeedTouch(Input::Event::Kind::TouchCancel, Mouse, Input::MousePosition());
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
        // The position carries how far the wheel turned, not where the mouse is.
        return Input::Feed({.kind = Kind::Scroll, .position = {event.wheel.preciseX, event.wheel.preciseY}});
    case SDL_KEYDOWN:
    case SDL_KEYUP: return state.keys.Read(event.key);
    case SDL_TEXTINPUT: return state.keys.ReadText(event.text);
    // Text that an input method is still composing; what is finished comes as SDL_TEXTINPUT.
    case SDL_TEXTEDITING: return Input::Feed({.kind = Kind::Editing, .text = event.edit.text});
    case SDL_SYSWMEVENT: return state.place->Hear(event);
    }
}

[[noreturn]] void Fail(const std::string& what) {
    // Copied before Close, whose own calls to SDL could replace the message.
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
    // Forgets what SDL noted while it tried its drivers. The message about the display therefore
    // ends without a reason, and later ones don't inherit an old one.
    SDL_ClearError();
    if (!isSeen) Fail("there is no display to open a window on");
    // SDL reads these attributes when it creates the window and the context, so they have to be
    // set before both.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_ALPHA_SIZE, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    const Vector2 size = WindowPlace::FirstSize();
    state.window =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, static_cast<int>(size.x),
                         static_cast<int>(size.y), SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!state.window) Fail("the window can't be opened");
    // Also makes the context current, which the swap interval below needs.
    state.context = SDL_GL_CreateContext(state.window);
    if (!state.context) Fail("the graphics card doesn't offer OpenGL ES 3");
    SDL_GL_SetSwapInterval(1);
    // SDL may begin with text input switched on. Stopped, it agrees with the empty typingPlace
    // that FollowTyping starts from.
    SDL_StopTextInput();
    SDL_EventState(SDL_SYSWMEVENT, SDL_ENABLE); // for what the library keeps to itself of the window's size
    float dots = 0;
    // Where the display doesn't tell its density, the screen keeps the one it has.
    if (SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(state.window), &dots, nullptr, nullptr) == 0 && dots > 0)
        Screen::SetDotsPerInch(dots);
    GraphicsDevice::Instance().StartInWindow();
    // The constructor already fits the screen to the size the window really got, which can differ
    // from the one asked for.
    state.place.emplace(state.window);
}

void Window::SetIcon(const Sprite& picture) {
    constexpr int Side = 128;
    const int left = static_cast<int>(picture.rect.x), bottom = static_cast<int>(picture.rect.y);
    ImageData icon(static_cast<int>(picture.rect.width), static_cast<int>(picture.rect.height));
    // Rows of the texture count from the bottom: for a picture 64 high that starts at row 100,
    // icon row 0 is taken from row 163.
    for (int y = 0; y < icon.height; ++y) // the window wants the top row first
        std::copy_n(&picture.texture->Pixels().At(left, bottom + icon.height - 1 - y), icon.width, &icon.At(0, y));
    icon = icon.Scaled(Side, Side);
    // The surface only borrows the icon's pixels, so the icon has to outlive it. SDL copies the
    // picture for the window, and the surface can go right after.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon.pixels.data(), Side, Side, 32,
                                                              Side * sizeof(Color32), SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(state.window, surface);
    SDL_FreeSurface(surface);
}

// Takes down in reverse order: the device needs its context, and the context its window. Fail
// calls it halfway through Open, so each part is checked first.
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

// The place is followed before the events, which are converted with its sizes, and settled after
// them, when the last told size is known.
void Window::ReadEvents() {
    if (!state.window) return;
    state.place->Follow();
    FollowTyping();
    for (SDL_Event event; SDL_PollEvent(&event);) Read(event);
    state.place->Settle();
    state.keys.Follow();
}

void Window::WaitForEvents(int milliseconds) {
    // Without an event to fill, SDL leaves what arrived in the queue for ReadEvents.
    if (state.window)
        SDL_WaitEventTimeout(nullptr, milliseconds);
    else
        SDL_Delay(milliseconds);
}

void Window::Show() {
    if (!state.window) return;
    // The whole window in pixels, not the screen, which may be smaller and stand in its middle.
    const Vector2 size = state.place->PixelSize();
    GraphicsDevice::Instance().Present(static_cast<int>(size.x), static_cast<int>(size.y));
    SDL_GL_SwapWindow(state.window);
}

// Needs an open window; Close forgets the rules together with the place.
void Window::SetSizeRules(SizeRules rules) { state.place->SetRules(std::move(rules)); }
