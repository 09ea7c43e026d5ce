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

Event<>& Screen::OnSizeChanged() {
    static Event<>& changed = *new Event<>;
    return changed;
}

void Screen::SetOrientation(Orientation orientation) {
    if (state.orientation == orientation) return;
    state.orientation = orientation;
    SetSize(state.height, state.width);
}

void Screen::SetSize(int width, int height) {
    if (state.width == width && state.height == height) return;
    state.width = width;
    state.height = height;
    state.safeArea = {0, 0, static_cast<float>(width), static_cast<float>(height)};
    OnSizeChanged()();
}

void Screen::SetSafeArea(const Rect& area) { state.safeArea = area; }
void Screen::SetDotsPerInch(float dots) { state.dotsPerInch = dots; }

void Screen::Reset() { state = {}; }
