#pragma once

#include "engine/tween/AnimationCurve.h"
#include "engine/tween/Ease.h"

// Spare: no screen uses it yet.
namespace TweenAnimationCurveUtility {

// The way of an ease as a curve of 200 keys; an empty one for kinds that don't lead from 0 to 1.
AnimationCurve GetCurve(TweenEaseType type);

} // namespace TweenAnimationCurveUtility
