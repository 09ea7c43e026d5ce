#pragma once

#include "client/ui/motion/RandomMotion.h"

// Spare: no screen uses it yet.
// Goes from colour to colour; each channel lies between those of the two.
class RandomColorObject : public RandomMotion {
    COMPONENT(RandomColorObject, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Color _minColor{0, 0, 0, 1}, _maxColor;
};
