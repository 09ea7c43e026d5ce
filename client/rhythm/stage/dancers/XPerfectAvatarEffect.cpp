/*
 * SetXPerfect ties the effect to a dancer but keeps it hidden until a delay has passed, then Show
 * starts the animation. EndAnimation gives the effect back through the controller.
 */
#include "client/rhythm/stage/dancers/XPerfectAvatarEffect.h"

#include "client/rhythm/stage/dancers/JudgeMentAvatarEffectController.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"

DESCRIBE(XPerfectAvatarEffect, _animator, _animationStateName, _particleList, PlayParticle, EndAnimation)

void XPerfectAvatarEffect::SetXPerfect(int slotIndex, int, const Ref<AvatarController>& targetAvatarController,
                                       const Ref<Transform>& cameraTransform, float delayTime) {
    // The pool has just switched the effect on, so it is hidden again here, and a delay from an
    // earlier use is stopped.
    Clear();
    SetTarget(slotIndex, targetAvatarController, cameraTransform);
    // The delay is started on the controller, as this object stays inactive until Show.
    _delaytween = _judgeMentEffectController->Invoke({this, &XPerfectAvatarEffect::Show}, delayTime);
}

void XPerfectAvatarEffect::Clear() {
    AvatarHeadEffect::Clear();
    _delaytween.Stop();
    GetObject().SetActive(false);
}

void XPerfectAvatarEffect::Show() {
    GetObject().SetActive(true);
    _animator->Play(_animationStateName);
}

void XPerfectAvatarEffect::PlayParticle() {
    for (const Ref<ParticleSystem>& particles : _particleList)
        if (particles) particles->Play();
}

// Removal by slot also takes the effect out of the controller's map, which Clear alone would not
// do.
void XPerfectAvatarEffect::EndAnimation() { _judgeMentEffectController->RemoveXperfectEfeect(_slotIndex); }
