/*
 * Moves rectangles in from both sides by the same margin, taken from the left edge or, when that
 * is 0, from the right.
 */
#include "client/app/screen/SafeArea.h"

#include "engine/app/Screen.h"

DESCRIBE(SafeArea, _rectTransform, _wholeWidth)

void SafeArea::Start() {
    CommonBehaviour::Start();
    Rect area = Screen::SafeArea();
    Vector2 screen = Screen::Size();
    if (area.Size() == screen) return;
    float safe = (area.x > 0 ? area.x : screen.x - area.XMax()) / screen.x;
    for (const Ref<RectTransform>& rect : _rectTransform) {
        rect->SetAnchorMin(rect->AnchorMin() + Vector2{safe, 0});
        rect->SetAnchorMax(rect->AnchorMax() - Vector2{safe, 0});
    }
    // The same margin as a share of the narrowed width: 0.1 becomes 0.1 / 0.8 = 0.125.
    const float beyond = safe / (1 - 2 * safe);
    for (const Ref<RectTransform>& rect : _wholeWidth) {
        rect->SetAnchorMin(rect->AnchorMin() - Vector2{beyond, 0});
        rect->SetAnchorMax(rect->AnchorMax() + Vector2{beyond, 0});
    }
}
