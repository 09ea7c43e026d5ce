#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

// A wheel with sectors of the same size, the first one below the pointer at the top. It stops where it is told:
//
//     co_await _wheel->Spin(sector);
class RouletteWheel : public CommonBehaviour {
    COMPONENT(RouletteWheel, CommonBehaviour)
public:
    static constexpr int Sectors = 8;

    Task<> Spin(int sector);
    void Stop(); // at once, wherever it is

private:
    Task<> Turn(float from, float to, float seconds, TweenEaseType ease);
    void SetAngle(float degrees);
    void ArrowAction(float before, float now);

    Ref<Transform> _rouletteBoardTransform;
    Ref<Transform> _rouletteArrowTransform; // gives way to each peg between two sectors
    float _firstRotateCount = 2, _firstRotateDuration = 1.2f;
    TweenEaseType _firstRotateTweenType = TweenEaseType::easeInQuad;
    float _secondRotateCount = 3, _secondRotateDuration = 4; // full turns, before it looks for the sector
    TweenEaseType _secondRotateTweenType = TweenEaseType::easeOutCubic;
    float _arrowBaseTime = 0.5f, _arrowPower = 5, _arrowMax = 40;

    float _angle = 0;
    TweenHandle _rotationTween, _arrowTween;
};
