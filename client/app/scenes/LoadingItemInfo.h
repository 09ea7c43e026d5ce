#pragma once

#include "engine/core/Action.h"
#include "engine/scene/SceneObject.h"

// One reason to show the loading block. It ends when all its conditions hold, with the object that waits, or when it is
// cleared.
class LoadingItemInfo {
public:
    using Conditions = std::vector<std::function<bool()>>;

    LoadingItemInfo(const Ref<SceneObject>& callObject, Conditions conditions)
        : _callObject(callObject), _conditionFuncs(std::move(conditions)) {}

    bool IsRunning() const { return _isRunning; }
    // Called when the whole block drops: not before everybody else's reasons have ended as well, and not after a
    // time-out.
    void SetOnStopLoading(Action<void()> callback) { _onStopLoading = std::move(callback); }
    void Clear(bool callOnStopLoading);

private:
    friend class LoadingUIController;
    bool MustWait() const;

    Ref<SceneObject> _callObject;
    Conditions _conditionFuncs;
    Action<void()> _onStopLoading;
    bool _isRunning = true;
};
