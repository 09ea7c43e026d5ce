/*
 * Switches the objects of a list of particle systems on or off together, starting with on; empty
 * places in the list are skipped.
 */
#include "client/rhythm/hud/InGameQualityParticleController.h"

#include "engine/animation/ParticleSystem.h"

DESCRIBE(InGameQualityParticleController, _particleSystems)

void InGameQualityParticleController::Wake() {
    Base::Wake();
    EnableParticles(true);
}

void InGameQualityParticleController::EnableParticles(bool enable) {
    for (const Ref<ParticleSystem>& particles : _particleSystems)
        if (particles) particles->GetObject().SetActive(enable);
}
