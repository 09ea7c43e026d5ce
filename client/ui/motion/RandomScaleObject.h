#pragma once

#include "client/ui/motion/RandomMotion.h"

// Spare: no screen uses it yet.
// Grows and shrinks; its proportions lie between those of the two sizes.
class RandomScaleObject : public RandomMotion {
    COMPONENT(RandomScaleObject, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Vector3 _minScale{1, 1, 1}, _maxScale{1, 1, 1};
};
