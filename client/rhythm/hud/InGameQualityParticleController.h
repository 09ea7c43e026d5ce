#pragma once

#include "client/base/CommonBehaviour.h"

class ParticleSystem;

// Spare: no screen uses it yet.
// Switches the particles of a stage off where they cost too much.
class InGameQualityParticleController : public CommonBehaviour {
    COMPONENT(InGameQualityParticleController, CommonBehaviour)
public:
    void EnableParticles(bool enable);

protected:
    void Wake() override;

private:
    std::vector<Ref<ParticleSystem>> _particleSystems;
};
