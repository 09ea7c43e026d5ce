#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/AnimationCurve.h"

// A streak of light that runs over a gauge again and again, also while the game is paused. Its rectangle begins as wide
// as the gauge.
class LevelupGaugeAnimation : public CommonBehaviour {
    COMPONENT(LevelupGaugeAnimation, CommonBehaviour)
protected:
    void Wake() override;
    void Update() override;

private:
    Ref<RectTransform> _rectTransform; // by default that of the object
    float _speed = 1.1f;               // runs a second
    AnimationCurve _WidthCurve;
    float _gaugeWidth = 0;
};
