/*
 * Three update hooks pass their own phase to LookAt, which acts on the one that equals `type`, so
 * at most one of them turns the object.
 */
#pragma once

#include "client/base/CommonBehaviour.h"

// Turns its front to another object.
class ObjectLookAtTracker : public CommonBehaviour {
    COMPONENT(ObjectLookAtTracker, CommonBehaviour)
public:
    // None matches no hook, which switches the turning off.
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
