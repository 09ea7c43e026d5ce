/*
 * Small components that set a position, a rotation or the rotation of particles anew in their
 * updates. They share no state, and each reads its target afresh, so no error adds up from frame
 * to frame.
 */
#include "client/ui/motion/ObjectTrackers.h"

#include "engine/animation/ParticleSystem.h"

DESCRIBE_ENUM(ObjectLookAtTracker::UpdateType, None, Update, FixedUpdate, LateUpdate)
DESCRIBE(ObjectPositionTracker, target, freezeX, freezeY, freezeZ, offSet)
DESCRIBE(ObjectLookAtTracker, target, type)
DESCRIBE(ParticleFollowRotate, _particleSystem, _followObject)
DESCRIBE(RotateLock)

void ObjectPositionTracker::SetTarget(const Ref<Transform>& transform) {
    // A null argument still moves the object to the old target at once.
    if (transform) target = transform;
    SetPosition();
}

void ObjectPositionTracker::SetPosition() {
    if (!target) return;
    Vector3 own = GetTransform().Position(), place = target->Position() + offSet;
    GetTransform().SetPosition({freezeX ? own.x : place.x, freezeY ? own.y : place.y, freezeZ ? own.z : place.z});
}

void ObjectPositionTracker::Update() {
    CommonBehaviour::Update();
    SetPosition();
}

void ObjectLookAtTracker::LookAt(UpdateType now) {
    // Called from three phases; the one chosen in `type` does the work.
    if (type == now && target) GetTransform().LookAt(target->Position());
}

void ParticleFollowRotate::Wake() {
    CommonBehaviour::Wake();
    if (!_particleSystem) _particleSystem = GetComponent<ParticleSystem>();
    // Update uses both without a test, so the whole object is switched off when either is missing.
    if (!_particleSystem || !_followObject) GetObject().SetActive(false);
}

void ParticleFollowRotate::Update() {
    CommonBehaviour::Update();
    float angle = -_followObject->EulerAngles().z;
    _particleSystem->Settings().rotation = {angle, angle};
}

void RotateLock::Update() {
    CommonBehaviour::Update();
    GetTransform().SetRotation({});
}
