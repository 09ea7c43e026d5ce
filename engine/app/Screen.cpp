/*
 * Keeps the size, safe area, density and orientation of the screen in one shared state. Turning
 * and resizing both go through Change, which sets size and safe area together.
 */
#include "engine/app/Screen.h"

namespace {

struct State {
    int width = 1280, height = 720;
    float dotsPerInch = 160;
    Rect safeArea{0, 0, 1280, 720};
    Screen::Orientation orientation = Screen::Orientation::Landscape;
} state;

} // namespace

int Screen::Width() { return state.width; }
int Screen::Height() { return state.height; }
float Screen::DotsPerInch() { return state.dotsPerInch; }
Rect Screen::SafeArea() { return state.safeArea; }
Screen::Orientation Screen::GetOrientation() { return state.orientation; }

static void Change(int width, int height, const Rect& safeArea) {
    // With an unchanged size, a safe area that was set before stays; a new size replaces it, so
    // SetSafeArea has to follow SetSize.
    if (state.width == width && state.height == height) return;
    state.width = width;
    state.height = height;
    state.safeArea = safeArea;
}

// The notch turns with the phone: what was on the left is at the top then.
void Screen::SetOrientation(Orientation orientation) {
    if (state.orientation == orientation) return;
    state.orientation = orientation;
    const Rect& area = state.safeArea;
    // Both gaps are measured in the old size, before Change overwrites it and the area.
    const float right = static_cast<float>(state.width) - area.XMax(),
                top = static_cast<float>(state.height) - area.YMax();
    // On 1280 × 720 with 40 pixels cut off at the left, portrait gives {0, 0, 720, 1240}: of 1280
    // in height, the top 40 are cut off.
    Change(state.height, state.width,
           orientation == Orientation::Portrait ? Rect{area.y, right, area.height, area.width}
                                                : Rect{top, area.x, area.height, area.width});
}

void Screen::SetSize(int width, int height) {
    Change(width, height, {0, 0, static_cast<float>(width), static_cast<float>(height)});
}

void Screen::SetSafeArea(const Rect& area) { state.safeArea = area; }
void Screen::SetDotsPerInch(float dots) { state.dotsPerInch = dots; }

void Screen::Reset() { state = {}; }
