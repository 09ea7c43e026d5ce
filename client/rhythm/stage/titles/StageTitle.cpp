/*
 * Plays a title's animation by the name of its state, with particles started separately by
 * PlayParticleEvent.
 */
#include "client/rhythm/stage/titles/StageTitle.h"

#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"

DESCRIBE(StageTitle, _animator, _animationStateName, _particleSystems, PlayParticleEvent)

void StageTitle::Initialized(float bpmSpeed) {
    // The factor multiplies the present speed, so calls add up: 1.2 twice gives 1.44. Animation
    // and particles share it to stay in step.
    _animator->SetSpeed(_animator->Speed() * bpmSpeed);
    for (const Ref<ParticleSystem>& particles : _particleSystems)
        if (particles) particles->Settings().simulationSpeed *= bpmSpeed;
}

void StageTitle::PlayParticleEvent() {
    for (const Ref<ParticleSystem>& particles : _particleSystems)
        if (particles) particles->Play();
}

void StageTitle::Play() { _animator->Play(_animationStateName); }
