#pragma once

#include "engine/app/Window.h"

// Tells whether the player has dragged an edge of the window: its size changed while a mouse button was held, and the
// opposite edge stayed. Whatever else changes the size is the desktop's doing.
class EdgeDrag {
public:
    explicit EdgeDrag(Rect place) : _before(place) {}

    // In every frame. The edges that were dragged, once the player lets go of them: until then, the window manager
    // would take back what we change.
    std::optional<Window::Edges> Follow(Rect place, bool isButtonHeld);

private:
    Rect _before;
    bool _isResized = false; // since the button is held
};
