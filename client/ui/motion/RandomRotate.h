#pragma once

#include "client/ui/motion/RandomMotion.h"

// Spare: no screen uses it yet.
// Turns to one direction after another.
class RandomRotate : public RandomMotion {
    COMPONENT(RandomRotate, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Vector3 _minRotate, _maxRotate; // degrees
};
