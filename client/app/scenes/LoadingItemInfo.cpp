#include "client/app/scenes/LoadingItemInfo.h"

void LoadingItemInfo::Clear(bool callOnStopLoading) {
    _isRunning = false;
    if (!callOnStopLoading) _onStopLoading = nullptr;
}

// A condition that fails must not block the player for ever.
bool LoadingItemInfo::MustWait() const {
    if (!_isRunning || !_callObject) return false;
    bool isReady = true;
    bool hasWorked = Errors::Guard("a loading condition", [&] {
        isReady = std::ranges::all_of(_conditionFuncs, [](const auto& holds) { return holds(); });
    });
    return hasWorked && !isReady;
}
