/*
 * Compares the screen's orientation with the stored one at every update and, on a difference,
 * stores it before telling the subscribers.
 */
#include "client/app/screen/ScreenOrientationState.h"

void ScreenOrientationState::Update() {
    if (Screen::GetOrientation() == _orientation) return;
    _orientation = Screen::GetOrientation();
    _stateChangeCallback(_orientation);
}

void ScreenOrientationState::AddStateChangeCallback(Action<void(Screen::Orientation)> callback) {
    callback(_orientation);
    _stateChangeCallback.Add(std::move(callback));
}
