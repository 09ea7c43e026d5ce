/*
 * Shows and hides one effect for a slot, and has it follow a target. PlayEffect sets the target
 * before it shows the effect, and Update hides those whose target is gone or inactive.
 */
#include "client/rhythm/stage/dancers/ExtremeModeBase3DObject.h"

#include "client/ui/motion/ObjectPositionTracker.h"

DESCRIBE(ExtremeModeBase3DObject, _palneEffeect)

Ref<ObjectPositionTracker> ExtremeModeBase3DObject::EffectOf(int slotIndex) const {
    // Slot 1 is element 0, so with six effects slots 1 to 6 are valid, while 0 and 7 give none.
    return slotIndex > 0 && slotIndex <= std::ssize(_palneEffeect) ? _palneEffeect[slotIndex - 1] : nullptr;
}

void ExtremeModeBase3DObject::PlayEffect(int slotIndex, const Ref<Transform>& _target) {
    Ref<ObjectPositionTracker> effect = EffectOf(slotIndex);
    if (!effect) return;
    effect->SetTarget(_target);
    effect->GetObject().SetActive(true);
}

void ExtremeModeBase3DObject::MissOff(int slotIndex) {
    if (Ref<ObjectPositionTracker> effect = EffectOf(slotIndex)) effect->GetObject().SetActive(false);
}

void ExtremeModeBase3DObject::Clear() {
    for (const Ref<ObjectPositionTracker>& effect : _palneEffeect) {
        if (!effect) continue;
        // Drops the target as well, whereas MissOff only hides the effect and leaves its target
        // set.
        effect->target = nullptr;
        effect->GetObject().SetActive(false);
    }
}

void ExtremeModeBase3DObject::Update() {
    CommonBehaviour::Update();
    // This also hides an effect that was just played for an inactive target.
    for (const Ref<ObjectPositionTracker>& effect : _palneEffeect)
        if (effect && !(effect->target && effect->target->GetObject().IsActive())) effect->GetObject().SetActive(false);
}

bool ExtremeModeBase3DObject::CheckActive(int slotIndex) const {
    Ref<ObjectPositionTracker> effect = EffectOf(slotIndex);
    return effect && effect->GetObject().IsActiveSelf();
}
