#pragma once

#include "client/rhythm/stage/dancers/AvatarHeadEffect.h"

class Animator;
class ParticleSystem;

// Celebrates a run of Perfects over the head of a dancer, after the grade has gone. Its animation says when it sparkles
// and when it is over.
class XPerfectAvatarEffect : public AvatarHeadEffect {
    COMPONENT(XPerfectAvatarEffect, AvatarHeadEffect)
public:
    void SetXPerfect(int slotIndex, int xPerfect, const Ref<AvatarController>& targetAvatarController,
                     const Ref<Transform>& cameraTransform, float delayTime);
    void Clear() override;

    void PlayParticle();
    void EndAnimation();

private:
    void Show();

    Ref<Animator> _animator;
    std::string _animationStateName;
    std::vector<Ref<ParticleSystem>> _particleList;
    TaskHandle _delaytween;
};
