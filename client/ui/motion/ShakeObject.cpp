/*
 * Wake notes where each object stands; StartShake runs a tween that keeps putting them at random
 * offsets from there, and back at its end.
 */
#include "client/ui/motion/ShakeObject.h"

#include "engine/core/Random.h"
#include "engine/tween/Tween.h"

DESCRIBE(ShakeObjectInfo, transform, isUI)
DESCRIBE(ShakeObject, _shakeObjectList, _shakeDistance, _shakeMoveTime, StartShake)

void ShakeObject::Wake() {
    CommonBehaviour::Wake();
    for (const ShakeObjectInfo& info : _shakeObjectList) _originePos.push_back(info.transform->LocalPosition());
}

void ShakeObject::StartShake() {
    Tween::Value(this, {0, 1}, _shakeMoveTime, [this](float) { Shake(_shakeDistance); },
                 {.onEnd = {this, [this] { Shake(0); }}});
}

void ShakeObject::Shake(float distance) {
    auto pick = [distance] { return Random::Range(-distance, distance); };
    for (size_t i = 0; i < _shakeObjectList.size(); ++i) {
        const auto& [transform, isUI] = _shakeObjectList[i];
        // With a distance of 0.05, an interface object moves up to 5 units on each axis. Adding to
        // the noted place instead of the current one prevents drifting, and a distance of 0
        // restores it.
        if (transform) transform->SetLocalPosition(_originePos[i] + Vector3(pick(), pick()) * (isUI ? 100 : 1));
    }
}
