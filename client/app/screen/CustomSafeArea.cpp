/*
 * Turns the safe area into anchors, as shares of the screen, and writes them to the chosen edges
 * of each rectangle.
 */
#include "client/app/screen/CustomSafeArea.h"

DESCRIBE(CustomSafeArea, _rectTransform)

void CustomSafeArea::SetCustomSafeArea(Screen::Orientation screenMode, bool useLeft, bool useRight, bool useTop,
                                       bool useBottom) {
    Rect area = Screen::SafeArea();
    Vector2 screen = Screen::Size();
    if (area.Size() == screen) return;
    // With a width of 2000, a safe area from 100 to 1900 is centred and gives 0.05 and 0.95. One
    // from 100 to 2000 isn't, yet gives the same when lying, so both sides keep equal margins.
    bool isCentred = screen.x - area.width == 2 * area.x;
    bool isLying = screenMode == Screen::Orientation::Landscape;
    float left = !isLying ? 0 : (isCentred ? area.x : screen.x - area.width) / screen.x;
    float right = (isCentred ? area.XMax() : area.width) / screen.x;
    float top = (isCentred ? area.YMax() : area.height) / screen.y;
    for (const Ref<RectTransform>& rect : _rectTransform) {
        Vector2 min = rect->AnchorMin(), max = rect->AnchorMax();
        rect->SetAnchorMin({useLeft ? left : min.x, useBottom ? area.y / screen.y : min.y});
        rect->SetAnchorMax({useRight ? right : max.x, useTop ? top : max.y});
    }
}
