#pragma once

#include "engine/app/EdgeDrag.h"

struct SDL_Window;
union SDL_Event;

// Where the window is, and how large. Sizes of its own keep to the rules, fit its monitor, and turn with the screen.
// One that the desktop gives it (full, maximised, snapped, tiled) stays as it is, and the screen stands in its middle.
class WindowPlace {
public:
    static Vector2 FirstSize(); // in points, which is how the window manager measures

    explicit WindowPlace(SDL_Window* window); // as it was opened, with its first size
    void SetRules(Window::SizeRules rules);
    void Follow(); // in every frame
    void FitScreen() const;
    void Hear(const SDL_Event& event);
    void Settle(); // after all events: the size that the desktop has told last holds, also when we asked for another

    Vector2 PixelSize() const;
    float PixelsPerPoint() const; // some displays have several

private:
    struct Turned {
        Rect before;    // where the window was
        Vector2 center; // of where it went
    };

    Vector2 PointSize() const;
    Rect Place() const; // in pixels, as all that follows
    Rect FreeRoom() const;
    bool HasOwnSize() const;
    void MoveTo(Rect place);
    void FollowFrame();
    void FollowDrag();
    void FollowTurn();

    SDL_Window* _window;
    Window::SizeRules _rules;
    EdgeDrag _drag;
    Vector2 _ownSize; // in points, the last one that we have asked for
    RectOffset _frame;
    std::optional<Turned> _turned; // while the window stands upright
    std::optional<Vector2> _told;  // by the desktop, in points
};
