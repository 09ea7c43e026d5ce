/*
 * Each step starts from where the object is and goes to a random place in the box, along a line or
 * a curve.
 */
#include "client/ui/motion/RandomMoveObject.h"

#include "client/base/CommonUtility.h"

DESCRIBE(RandomMoveObject, _moveDistance, _isSpline)

void RandomMoveObject::Wake() {
    RandomMotion::Wake();
    _home = GetTransform().LocalPosition().XY();
}

Vector3 RandomMoveObject::PickPlace() const {
    // A home x of 10 and a distance of 4 give places from 8 to 12.
    return PickBetween(_home - _moveDistance / 2, _home + _moveDistance / 2);
}

TweenHandle RandomMoveObject::Step(float seconds, TweenOptions options) {
    if (!_isSpline) return Tween::LocalMove(GetTransform(), PickPlace(), seconds, std::move(options));
    auto move = [this, p0 = GetTransform().LocalPosition(), p1 = PickPlace(), p2 = PickPlace()](float part) {
        GetTransform().SetLocalPosition(CommonUtility::BezierCurve(part, p0, p1, p2));
    };
    // The curve is drawn by two picked places instead of one and gets twice the time.
    return Tween::Value(this, {0, 1}, 2 * seconds, move, std::move(options));
}
