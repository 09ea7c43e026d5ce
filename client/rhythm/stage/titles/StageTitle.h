#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class ParticleSystem;

// A word in the middle of the screen that tells of a great moment, with sparks. It is made for 120 beats a minute.
class StageTitle : public CommonBehaviour {
    COMPONENT(StageTitle, CommonBehaviour)
public:
    void Initialized(float bpmSpeed); // once: as many times faster than that as the song is
    void PlayParticleEvent();         // called by the animation

protected:
    void Play();

private:
    Ref<Animator> _animator;
    std::string _animationStateName;
    std::vector<Ref<ParticleSystem>> _particleSystems;
};
