/*
 * Computes window sizes that keep a fixed ratio of width to height. SizeRules hands the window two
 * functions: FitWindow corrects a rectangle that is being dragged, and FitScreen finds the size
 * for a given area. Both take the ratio from Aspect at each call, so a turned screen counts at
 * once.
 */
#include "client/app/phone/WindowProcedureManager.h"

#include "engine/app/Screen.h"

namespace WindowProcedureManager {

// In the default rounding mode a half goes to the even neighbour: 2.5 gives 2, and 3.5 gives 4.
static int Round(float value) { return static_cast<int>(std::nearbyint(value)); }

RECT FitDraggedRect(RECT dragged, WMSZ_Message edge, float aspect) {
    using enum WMSZ_Message;
    if (edge == None) return dragged;
    // Only the leading dimension keeps to these limits, since the other is computed anew below: a
    // width of 512 at 16:9 gives a height of 288.
    int width = std::clamp(dragged.Right - dragged.Left, MIN_PIXEL, MAX_PIXEL);
    int height = std::clamp(dragged.Bottom - dragged.Top, MIN_PIXEL, MAX_PIXEL);
    if (edge == WMSZ_TOP || edge == WMSZ_BOTTOM)
        width = Round(static_cast<float>(height) * aspect);
    else
        height = Round(static_cast<float>(width) / aspect);

    // The edges that the player doesn't hold stay.
    RECT fitted = dragged;
    // Dragging the right edge of (100, 100, 1380, 900) at 16:9 gives a width of 1280 and a height
    // of 720. Left and top stay, and the bottom moves to 820.
    if (edge == WMSZ_LEFT || edge == WMSZ_TOPLEFT || edge == WMSZ_BOTTOMLEFT)
        fitted.Left = dragged.Right - width;
    else
        fitted.Right = dragged.Left + width;
    if (edge == WMSZ_TOP || edge == WMSZ_TOPLEFT || edge == WMSZ_TOPRIGHT)
        fitted.Top = dragged.Bottom - height;
    else
        fitted.Bottom = dragged.Top + height;
    return fitted;
}

// At 16:9 a monitor of 2560x1080 is too wide and gives 1920x1080; one of 1920x1200 is too high and
// gives 1920x1080 as well.
Size FullScreenSize(Size monitor, float aspect) {
    float width = static_cast<float>(monitor.Width), height = static_cast<float>(monitor.Height);
    if (aspect < width / height) return {Round(aspect * height), monitor.Height};
    return {monitor.Width, Round(width / aspect)};
}

static float Aspect() {
    return Screen::GetOrientation() == Screen::Orientation::Portrait ? 1 / ASPECT_RATIO : ASPECT_RATIO;
}

static WMSZ_Message FindMessage(Window::Edges dragged) {
    using enum WMSZ_Message;
    // The row is the horizontal edge (none, left, right), the column the vertical one (none, top,
    // bottom). Right and top give messages[2][1], WMSZ_TOPRIGHT.
    static constexpr WMSZ_Message messages[3][3] = {{None, WMSZ_TOP, WMSZ_BOTTOM},
                                                    {WMSZ_LEFT, WMSZ_TOPLEFT, WMSZ_BOTTOMLEFT},
                                                    {WMSZ_RIGHT, WMSZ_TOPRIGHT, WMSZ_BOTTOMRIGHT}};
    // When both edges have moved, the window was put somewhere else as well.
    return messages[dragged.right ? 2 : dragged.left][dragged.bottom ? 2 : dragged.top];
}

static Rect FitWindow(Rect place, Window::Edges dragged) {
    RECT rect{Round(place.x), Round(place.y), Round(place.XMax()), Round(place.YMax())};
    rect = FitDraggedRect(rect, FindMessage(dragged), Aspect());
    auto number = [](int value) { return static_cast<float>(value); };
    return {number(rect.Left), number(rect.Top), number(rect.Right - rect.Left), number(rect.Bottom - rect.Top)};
}

static Vector2 FitScreen(Vector2 window) {
    const Size size = FullScreenSize({Round(window.x), Round(window.y)}, Aspect());
    const Vector2 screen(size.Width, size.Height), margins = window - screen;
    // An area of 1366x768 at 16:9 fits 1365x768. The margin of 1 is mere rounding, so the area is
    // kept as it is.
    return margins.x > 1 || margins.y > 1 ? screen : window; // a window with these proportions is rounded
}

Window::SizeRules SizeRules() { return {&FitWindow, &FitScreen}; }

} // namespace WindowProcedureManager
