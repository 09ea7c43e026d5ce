#pragma once

#include "client/app/scenes/LoadingItemInfo.h"
#include "client/base/DontDestroyOnLoadObject.h"

class SkeletonGraphic;

// Shows one spinner over everything, and blocks touches, as long as anybody has a reason.
class LoadingUIController : public DontDestroyOnLoadObject<LoadingUIController> {
    COMPONENT(LoadingUIController, DontDestroyOnLoadObject<LoadingUIController>)
public:
    std::shared_ptr<LoadingItemInfo> Loading(const Ref<SceneObject>& callObject, LoadingItemInfo::Conditions conditions,
                                             float timeOut);
    void StopLoading(bool timeOut);
    bool IsLoading() const { return _isLoading; }

    Event<> onStartLoading, onStopLoading;

protected:
    void OnAwake() override;
    void Update() override;

private:
    void Check();

    Ref<SceneObject> _uiObject; // blocks touches
    Ref<SceneObject> _shade;    // is seen, but not over the Loading scene
    Ref<SkeletonGraphic> _spinner;
    bool _isLoading = false;
    std::vector<std::shared_ptr<LoadingItemInfo>> _callObjectList; // since the block was last dropped
    double _timeOut = 0;                                           // the real time at which it passes; 0 without one
};
