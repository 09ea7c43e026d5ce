#pragma once

#include "client/base/CommonBehaviour.h"

class ObjectPositionTracker;

// An effect for each dancer of an extreme section. A slot without one changes nothing.
class ExtremeModeBase3DObject : public CommonBehaviour {
    COMPONENT(ExtremeModeBase3DObject, CommonBehaviour)
public:
    void PlayEffect(int slotIndex, const Ref<Transform>& _target);
    void MissOff(int slotIndex);
    void Clear();
    bool CheckActive(int slotIndex) const; // whether it shows

protected:
    void Update() override; // an effect goes with its dancer

private:
    Ref<ObjectPositionTracker> EffectOf(int slotIndex) const;

    std::vector<Ref<ObjectPositionTracker>> _palneEffeect; // from slot 1 on
};
