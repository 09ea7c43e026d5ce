/*
 * Hands the z angle of the followed object, negated, to the settings of the particles in each
 * Update.
 */
#include "client/ui/motion/ParticleFollowRotate.h"

#include "engine/animation/ParticleSystem.h"

DESCRIBE(ParticleFollowRotate, _particleSystem, _followObject)

void ParticleFollowRotate::Wake() {
    CommonBehaviour::Wake();
    if (!_particleSystem) _particleSystem = GetComponent<ParticleSystem>();
    // Update uses both without a test.
    if (!_particleSystem || !_followObject) GetObject().SetActive(false);
}

void ParticleFollowRotate::Update() {
    CommonBehaviour::Update();
    float angle = -_followObject->EulerAngles().z;
    // An angle of 30 becomes {-30, -30}, the same for both values.
    _particleSystem->Settings().rotation = {angle, angle};
}
