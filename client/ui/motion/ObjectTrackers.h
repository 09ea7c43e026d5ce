#pragma once

#include "client/app/CommonBehaviour.h"
#include "engine/core/Vector.h"

class ParticleSystem;

// Follows another object, but for the frozen axes.
class ObjectPositionTracker : public CommonBehaviour {
    COMPONENT(ObjectPositionTracker, CommonBehaviour)
public:
    void SetTarget(const Ref<Transform>& transform); // none keeps the old one
    void SetPosition();

    Ref<Transform> target;
    bool freezeX = false, freezeY = false, freezeZ = false;
    Vector3 offSet;

protected:
    void Update() override;
};

// Turns its front to another object.
class ObjectLookAtTracker : public CommonBehaviour {
    COMPONENT(ObjectLookAtTracker, CommonBehaviour)
public:
    enum class UpdateType : int { None, Update, FixedUpdate, LateUpdate };
    Ref<Transform> target;
    UpdateType type = UpdateType::Update;

protected:
    void Update() override { LookAt(UpdateType::Update); }
    void FixedStep() override { LookAt(UpdateType::FixedUpdate); }
    void LateUpdate() override { LookAt(UpdateType::LateUpdate); }

private:
    void LookAt(UpdateType now);
};
DESCRIBED_ENUM(ObjectLookAtTracker::UpdateType)

// New particles are turned as the followed object is.
class ParticleFollowRotate : public CommonBehaviour {
    COMPONENT(ParticleFollowRotate, CommonBehaviour)
protected:
    void Wake() override;
    void Update() override;

private:
    Ref<ParticleSystem> _particleSystem; // by default that of the object
    Ref<Transform> _followObject;
};

// Stays upright, whatever its parents do.
class RotateLock : public CommonBehaviour {
    COMPONENT(RotateLock, CommonBehaviour)
protected:
    void Update() override;
};
