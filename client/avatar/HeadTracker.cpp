/*
 * Sets a display's place above an avatar's head and its rotation towards a camera, from the
 * transforms handed in.
 */
#include "client/avatar/HeadTracker.h"

DESCRIBE(HeadTracker, freezeX, freezeY, freezeZ, offSet)

void HeadTracker::Follow(Transform& display, const Transform& head, const Transform& avatar) const {
    // The offset grows with the avatar's height: at a scale of 2, an offset of 0.5 becomes 1.
    const Vector3 own = display.Position(), place = head.Position() + offSet * avatar.LossyScale().y;
    display.SetPosition({freezeX ? own.x : place.x, freezeY ? own.y : place.y, freezeZ ? own.z : place.z});
}

void HeadTracker::Face(Transform& display, const Ref<Transform>& camera) {
    display.SetRotation(camera ? Quaternion::LookRotation(display.Position() - camera->Position()) : Quaternion());
}
