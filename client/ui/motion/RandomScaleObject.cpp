/*
 * One random value serves all three axes: between (1, 1, 1) and (3, 2, 1), 0.5 gives (2, 1.5, 1).
 */
#include "client/ui/motion/RandomScaleObject.h"

#include "engine/core/Random.h"

DESCRIBE(RandomScaleObject, _minScale, _maxScale)

TweenHandle RandomScaleObject::Step(float seconds, TweenOptions options) {
    Vector3 scale = Lerp(_minScale, _maxScale, Random::Value());
    return Tween::Scale(GetTransform(), scale, seconds, std::move(options));
}
