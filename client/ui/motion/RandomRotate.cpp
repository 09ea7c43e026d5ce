/*
 * Each step turns from the rotation at its start to one picked axis by axis between the limits;
 * both are fixed for the whole step.
 */
#include "client/ui/motion/RandomRotate.h"

DESCRIBE(RandomRotate, _minRotate, _maxRotate)

TweenHandle RandomRotate::Step(float seconds, TweenOptions options) {
    Quaternion from = GetTransform().LocalRotation(), to = Quaternion::FromEuler(PickBetween(_minRotate, _maxRotate));
    auto turn = [=, this](float part) { GetTransform().SetLocalRotation(Slerp(from, to, part)); };
    return Tween::Value(this, {0, 1}, seconds, turn, std::move(options));
}
