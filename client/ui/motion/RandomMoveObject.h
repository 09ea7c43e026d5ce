#pragma once

#include "client/ui/motion/RandomMotion.h"

// Spare: no screen uses it yet.
// Wanders within a box around the place where it woke, straight or in curves.
class RandomMoveObject : public RandomMotion {
    COMPONENT(RandomMoveObject, RandomMotion)
protected:
    void Wake() override;
    TweenHandle Step(float seconds, TweenOptions options) override;

private:
    Vector3 PickPlace() const;

    Vector2 _moveDistance; // the size of the box
    bool _isSpline = false;
    Vector2 _home;
};
