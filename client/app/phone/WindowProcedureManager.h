#pragma once

#include "engine/app/Window.h"

// Keeps the window of a computer in the proportions of the phone. The engine's window asks these rules.
namespace WindowProcedureManager {

// In pixels of the desktop, y down.
struct RECT {
    int Left = 0, Top = 0, Right = 0, Bottom = 0;
    friend constexpr bool operator==(const RECT&, const RECT&) = default;
};
struct Size {
    int Width = 0, Height = 0;
    friend constexpr bool operator==(const Size&, const Size&) = default;
};
// The edge or corner that the player drags.
enum class WMSZ_Message {
    None,
    WMSZ_LEFT,
    WMSZ_RIGHT,
    WMSZ_TOP,
    WMSZ_TOPLEFT,
    WMSZ_TOPRIGHT,
    WMSZ_BOTTOM,
    WMSZ_BOTTOMLEFT,
    WMSZ_BOTTOMRIGHT
};

constexpr float ASPECT_RATIO = 16.0f / 9;        // width by height; the reverse while the screen is turned
constexpr int MIN_PIXEL = 512, MAX_PIXEL = 2048; // of the dragged dimension; the other follows

// What becomes of the inner rectangle that the player drags to.
RECT FitDraggedRect(RECT dragged, WMSZ_Message edge, float aspect);
// The largest size with these proportions on a monitor.
Size FullScreenSize(Size monitor, float aspect);

// These rules as the window takes them, for the way in which the screen is held.
Window::SizeRules SizeRules();

} // namespace WindowProcedureManager
