/*
 * Derives the place and width of the streak from the real time, so a skipped frame shifts nothing.
 */
#include "client/ui/motion/LevelupGaugeAnimation.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(LevelupGaugeAnimation, _rectTransform, _speed)

void LevelupGaugeAnimation::Wake() {
    CommonBehaviour::Wake();
    if (!_rectTransform) _rectTransform = GetRect();
    // Kept here because Update overwrites the width of the same rectangle.
    _gaugeWidth = _rectTransform->Size().x;
    _WidthCurve.keys = {{0, 0, -0.01961319f, 2.5f}, {0.4f, 1, 2.5f, -1.66667f}, {1, 0, -1.66667f, 0}};
}

void LevelupGaugeAnimation::Update() {
    CommonBehaviour::Update();
    auto part = static_cast<float>(std::fmod(Clock::RealTime() * _speed, 1));
    Vector3 place = _rectTransform->LocalPosition();
    place.x = Lerp(-_gaugeWidth / 2, _gaugeWidth / 2, part);
    _rectTransform->SetLocalPosition(place);
    // At a part of 0.4 the curve gives 1 and the streak is widest, half the gauge; at both ends it
    // is 0.
    _rectTransform->SetWidth(_gaugeWidth / 2 * Clamp01(_WidthCurve.Evaluate(part)));
}
