#pragma once

#include "client/app/BaseManager.h"
#include "engine/app/Screen.h"

// Spare: no screen uses it yet.
// Notices when the phone is turned.
class ScreenOrientationState : public BaseManager {
public:
    void Initialize() { _orientation = Screen::GetOrientation(); }
    void Update() override;
    Screen::Orientation Orientation() const { return _orientation; }
    // Called at once, and then after every change.
    void AddStateChangeCallback(Action<void(Screen::Orientation)> callback);

private:
    Screen::Orientation _orientation{};
    Event<Screen::Orientation> _stateChangeCallback;
};
