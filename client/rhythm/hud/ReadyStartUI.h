#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;

// Tells the dancers to be ready. It ends when they begin.
class ReadyStartUI : public CommonBehaviour {
    COMPONENT(ReadyStartUI, CommonBehaviour)
public:
    void StartAction(float startTime); // seconds until they begin

private:
    Task<> Play(float delay);

    Ref<Animator> _animator;
    std::string _animationStateName;
    float _totalAnimationTime = 1; // as it was made; it hurries when there is less time
    TaskHandle _play;
};
