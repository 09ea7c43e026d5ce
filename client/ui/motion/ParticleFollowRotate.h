#pragma once

#include "client/base/CommonBehaviour.h"

class ParticleSystem;

// Spare: no screen uses it yet.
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
