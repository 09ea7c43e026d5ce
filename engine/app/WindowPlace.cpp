/*
 * Keeps the window inside its monitor and its rules, and the screen fitted to the window. Follow
 * adjusts the window in each frame; Hear notes a size told by the desktop during the events, and
 * Settle applies it after them. SDL measures in points, while Place, FreeRoom and MoveTo work in
 * pixels, with PixelsPerPoint between them. MoveTo records its size in _ownSize, which is how
 * HasOwnSize later recognises a size that the desktop chose.
 */
#include "engine/app/WindowPlace.h"

#include "engine/app/DesktopSize.h"
#include "engine/app/Screen.h"

#include <SDL.h>

// Smaller where there is no room, in the same proportions.
static Vector2 Fit(Vector2 size, Vector2 room) {
    // The 1 keeps a window from growing: 1000 x 2000 in a room of 1600 x 1000 gets the scale 0.5
    // and becomes 500 x 1000.
    const float scale = std::min({room.x / size.x, room.y / size.y, 1.0f});
    // A room without width or height, as when SDL gives no bounds, leaves the size alone.
    return scale > 0 ? Vector2(std::round(size.x * scale), std::round(size.y * scale)) : size;
}

static Rect FitAround(Vector2 center, Vector2 wanted, Rect room) {
    const Vector2 size = Fit(wanted, room.Size());
    auto within = [](float start, float first, float last) {
        // The lower limit is applied last, so the left or upper edge wins where there is no room.
        // In a room from 0 to 1000, a width of 400 around 900 would start at 700 and is moved to
        // 600.
        return std::floor(std::max(std::min(start, last), first));
    };
    return {within(center.x - size.x / 2, room.x, room.XMax() - size.x),
            within(center.y - size.y / 2, room.y, room.YMax() - size.y), size.x, size.y};
}

// Wayland lets no program place its window: one that grew would reach below the edge of its monitor.
static bool CanBePlaced() { return std::string_view(SDL_GetCurrentVideoDriver()) != "wayland"; }

static RectOffset FrameOf(SDL_Window* window) {
    RectOffset frame;
    SDL_GetWindowBordersSize(window, &frame.top, &frame.left, &frame.bottom, &frame.right);
    return frame;
}

Vector2 WindowPlace::FirstSize() {
    SDL_Rect room{};
    SDL_GetDisplayUsableBounds(0, &room);
    return Fit(Screen::Size(), Vector2(room.w, room.h));
}

// Members are set in the order of the header: _window has to come before _drag and _ownSize, whose
// first values are asked from it.
WindowPlace::WindowPlace(SDL_Window* window) : _window(window), _drag(Place()), _ownSize(PointSize()) { FitScreen(); }

void WindowPlace::SetRules(Window::SizeRules rules) {
    _rules = std::move(rules);
    FitScreen();
}

Vector2 WindowPlace::PointSize() const {
    int width, height;
    SDL_GetWindowSize(_window, &width, &height);
    return Vector2(width, height);
}

Vector2 WindowPlace::PixelSize() const {
    int width, height;
    SDL_GL_GetDrawableSize(_window, &width, &height);
    return Vector2(width, height);
}

float WindowPlace::PixelsPerPoint() const {
    const float points = PointSize().x;
    // A window without width would divide by zero.
    return points > 0 ? PixelSize().x / points : 1;
}

Rect WindowPlace::Place() const {
    int x, y;
    SDL_GetWindowPosition(_window, &x, &y);
    const Vector2 position = Vector2(x, y) * PixelsPerPoint(), size = PixelSize();
    return {position.x, position.y, size.x, size.y};
}

// What the monitor has for the window: all but panels, and the frame around it.
Rect WindowPlace::FreeRoom() const {
    SDL_Rect room{};
    SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(_window), &room);
    const RectOffset frame = FrameOf(_window);
    const float scale = PixelsPerPoint();
    // SDL places the inside of a window, so the frame is taken off the room. Of 1040 usable points
    // from 0, with a frame of 30 above and 2 below, the inside gets 1008, starting at 30.
    const Vector2 position = Vector2(room.x + frame.left, room.y + frame.top) * scale,
                  size = Vector2(room.w - frame.left - frame.right, room.h - frame.top - frame.bottom) * scale;
    return {position.x, position.y, size.x, size.y};
}

bool WindowPlace::HasOwnSize() const {
    // Snapped and tiled windows aren't flagged as maximised; they show only by a size that we
    // didn't ask for.
    return !(SDL_GetWindowFlags(_window) & SDL_WINDOW_MAXIMIZED) && PointSize() == _ownSize;
}

void WindowPlace::MoveTo(Rect place) {
    const float scale = PixelsPerPoint();
    auto points = [&](float pixels) { return static_cast<int>(std::lround(pixels / scale)); };
    // Rounded to the same whole points that SDL is given, so that HasOwnSize can compare exactly.
    _ownSize = Vector2(points(place.width), points(place.height));
    SDL_SetWindowSize(_window, points(place.width), points(place.height));
    SDL_SetWindowPosition(_window, points(place.x), points(place.y));
}

// The window manager tells of the frame only after the window has opened.
void WindowPlace::FollowFrame() {
    const RectOffset frame = FrameOf(_window);
    // The new frame is stored even when nothing is moved, so each change is looked at once.
    if (std::exchange(_frame, frame) == frame || !HasOwnSize()) return;
    const Rect place = Place(), fitted = FitAround(place.Center(), place.Size(), FreeRoom());
    if (fitted != place) MoveTo(fitted);
}

void WindowPlace::FollowDrag() {
    const Rect place = Place();
    // Asks for the mouse of the whole desktop, since the window gets no button events from its
    // frame.
    const std::optional<Window::Edges> edges = _drag.Follow(place, SDL_GetGlobalMouseState(nullptr, nullptr) != 0);
    const bool isMaximized = SDL_GetWindowFlags(_window) & SDL_WINDOW_MAXIMIZED;
    if (edges && !isMaximized && _rules.drag) MoveTo(_rules.drag(place, *edges));
}

// Around its middle. Back it goes to its old size and place, by as much further as it was moved meanwhile.
void WindowPlace::FollowTurn() {
    const bool isUpright = Screen::GetOrientation() == Screen::Orientation::Portrait;
    // _turned tells which way the window stands. A turn that can't be made now leaves it as it is,
    // and is tried again in later frames.
    if (isUpright == _turned.has_value() || !HasOwnSize() || !CanBePlaced()) return;
    const Rect place = Place();
    if (isUpright) {
        // A window of 1600 x 900 wants 900 x 1600; in a room 1008 high that becomes 567 x 1008.
        MoveTo(FitAround(place.Center(), {place.height, place.width}, FreeRoom()));
        // Place is asked again because the edge of the monitor may have pushed the window off its
        // old middle.
        _turned = {place, Place().Center()};
    } else {
        const Turned turned = *std::exchange(_turned, std::nullopt);
        // If the middle was at 1500, went to 1400 and was dragged on to 1450, the window returns
        // to 1550.
        MoveTo(FitAround(turned.before.Center() + place.Center() - turned.center, turned.before.Size(), FreeRoom()));
    }
}

void WindowPlace::Follow() {
    FollowFrame();
    FollowDrag();
    FollowTurn();
    FitScreen();
}

void WindowPlace::FitScreen() const {
    Vector2 size = PixelSize();
    // A window without pixels leaves the screen at its last size.
    if (size.x < 1 || size.y < 1) return;
    if (_rules.fill) size = _rules.fill(size);
    Screen::SetSize(static_cast<int>(size.x), static_cast<int>(size.y));
}

void WindowPlace::Hear(const SDL_Event& event) {
    if (const std::optional<Vector2> size = DesktopSize::Read(event, _window)) _told = size;
}

void WindowPlace::Settle() {
    // Taken out, so that a told size acts only once. _ownSize stays, and a different size counts
    // as the desktop's.
    const std::optional<Vector2> size = std::exchange(_told, std::nullopt);
    if (size && *size != PointSize()) SDL_SetWindowSize(_window, static_cast<int>(size->x), static_cast<int>(size->y));
}
