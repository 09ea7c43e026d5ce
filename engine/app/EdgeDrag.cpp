/*
 * Compares the window's place before and after a held button, and reports once which edges moved.
 */
#include "engine/app/EdgeDrag.h"

std::optional<Window::Edges> EdgeDrag::Follow(Rect place, bool isButtonHeld) {
    if (isButtonHeld) {
        _isResized = _isResized || place.Size() != _before.Size();
        return std::nullopt;
    }
    // While the button is held _before stays as it was, so this spans the whole drag.
    const Rect before = std::exchange(_before, place);
    if (!std::exchange(_isResized, false)) return std::nullopt;
    const Window::Edges moved{.left = place.x != before.x,
                              .top = place.y != before.y,
                              .right = place.XMax() != before.XMax(),
                              .bottom = place.YMax() != before.YMax()};
    // From 0–100 to 10–120 both sides moved, so no single edge was dragged.
    const bool isElsewhere = (moved.left && moved.right) || (moved.top && moved.bottom);
    if (isElsewhere) return std::nullopt;
    return moved;
}
