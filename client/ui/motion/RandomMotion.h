#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/tween/Tween.h"

// Something that moves by itself for as long as it is enabled: one step after the other, each with a length and an ease
// of its own.
class RandomMotion : public CommonBehaviour {
    COMPONENT(RandomMotion, CommonBehaviour)
protected:
    void OnEnabled() override;
    void OnDisabled() override;
    virtual TweenHandle Step(float seconds, TweenOptions options) = 0;
    static Vector3 PickBetween(Vector3 min, Vector3 max);

private:
    void Next();

    float _minAniTime = 2, _maxAniTime = 3;    // seconds
    std::vector<TweenEaseType> _tweenTypeList; // without any, linear
    TweenHandle _tween;
};
