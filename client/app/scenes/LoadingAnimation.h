#pragma once

#include "client/base/CommonBehaviour.h"

// A car drives along the dots, again and again, and hides the one that it is on.
class LoadingAnimation : public CommonBehaviour {
    COMPONENT(LoadingAnimation, CommonBehaviour)
public:
    void Play();

protected:
    void OnEnabled() override;

private:
    Task<> Drive();

    std::vector<Ref<Transform>> _waypoints;
    std::vector<Ref<SceneObject>> _dotIcons;
    Ref<SceneObject> _carIcon;
    float _animFrameTime = 0.1f; // seconds on each dot
    TaskHandle _driving;
};
