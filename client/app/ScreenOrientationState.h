#pragma once

#include "client/app/BaseManager.h"
#include "engine/core/Action.h"

enum class ScreenOrientation;

// Notices when the phone is turned.
class ScreenOrientationState : public BaseManager {
public:
    void Initialize();
    void Update() override;
    ScreenOrientation Orientation() const { return _orientation; }
    // Called at once, and then after every change.
    void AddStateChangeCallback(Action<void(ScreenOrientation)> callback);

private:
    ScreenOrientation _orientation{};
    Event<ScreenOrientation> _stateChangeCallback;
};

namespace ScreenOrientationUtility {

// Upright, or lying on either side.
void SetScreenOrientation(bool isPortrait);

} // namespace ScreenOrientationUtility
