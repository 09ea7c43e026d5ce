#pragma once

#include "client/app/DontDestroyOnLoadObject.h"
#include "client/app/LoadingItemInfo.h"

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
    void Start() override;

private:
    Task<> CheckConditions(std::shared_ptr<LoadingItemInfo> item);
    void SetTimeOut(float seconds);
    Task<> CheckTimeOut();

    Ref<SceneObject> _uiObject;
    Ref<SkeletonGraphic> _spinner;
    bool _isLoading = false;
    int _refCount = 0;                                             // of the reasons that still hold
    std::vector<std::shared_ptr<LoadingItemInfo>> _callObjectList; // since the block was last dropped
    TaskHandle _timeOutCheck;
    float _curTimeOutCheckTime = 0, _limitTimeOutTime = 0;
};
