/*
 * Puts the object at the world position of its target plus an offset, in each Update and at once
 * when SetTarget is called.
 */
#include "client/ui/motion/ObjectPositionTracker.h"

DESCRIBE(ObjectPositionTracker, target, freezeX, freezeY, freezeZ, offSet)

void ObjectPositionTracker::SetTarget(const Ref<Transform>& transform) {
    if (transform) target = transform;
    SetPosition();
}

void ObjectPositionTracker::SetPosition() {
    if (!target) return;
    Vector3 own = GetTransform().Position(), place = target->Position() + offSet;
    // With freezeY, an own place of (1, 2, 3) and a wanted one of (5, 6, 7) give (5, 2, 7).
    GetTransform().SetPosition({freezeX ? own.x : place.x, freezeY ? own.y : place.y, freezeZ ? own.z : place.z});
}

void ObjectPositionTracker::Update() {
    CommonBehaviour::Update();
    SetPosition();
}
