/*
 * Each step tints the object towards a colour whose channels are drawn independently, so red can
 * end near its maximum while blue stays near its minimum.
 */
#include "client/ui/motion/RandomColorObject.h"

#include "engine/core/Random.h"

DESCRIBE(RandomColorObject, _minColor, _maxColor)

TweenHandle RandomColorObject::Step(float seconds, TweenOptions options) {
    auto pick = [](float min, float max) { return Random::Range(min, max); };
    Color color{pick(_minColor.r, _maxColor.r), pick(_minColor.g, _maxColor.g), pick(_minColor.b, _maxColor.b),
                pick(_minColor.a, _maxColor.a)};
    return Tween::Tint(GetObject(), color, seconds, std::move(options));
}
