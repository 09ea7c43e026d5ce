/*
 * Hangs copies of a decoration on a costume part, then shows, hides or pauses them.
 * HangDecorations keeps each copy in the DecoObject of its place, and the other two methods reach
 * the copies through it. Before that call, or at a place without a parent transform, they have
 * nothing to act on.
 */
#include "client/avatar/PartsDataInfo.h"

#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/figure/SkinnedMeshRenderer.h"
#include "engine/scene/ObjectTemplate.h"

DESCRIBE_ENUM(PartsHeightType, Default, A)
DESCRIBE_ENUM(PartsDecoDirectionType, None, Default, Left, Right)
DESCRIBE(PartsDecoInfo, ParentBoneName, DirectionType, DecoParentTransform)
DESCRIBE(PartsDataInfo, _skinnedMeshRenderer, _heightType, _decoList)

float PartsDataInfo::GetPartsHeight() const {
    constexpr float HeelHeight = 0.033f;
    return _heightType == PartsHeightType::A ? HeelHeight : 0;
}

void PartsDataInfo::HangDecorations(const ObjectTemplate& deco) {
    for (PartsDecoInfo& place : _decoList)
        if (place.DecoParentTransform) place.DecoObject = &Instantiate(deco, &place.DecoParentTransform->GetObject());
}

void PartsDataInfo::SetActive_Deco(bool isActive) {
    for (const PartsDecoInfo& place : _decoList)
        if (place.DecoObject) place.DecoObject->SetActive(isActive);
}

// Inactive children are included, so a decoration that is hidden now is already in the right state
// when it is shown. Resuming sets each animator's speed to 1, whatever it was before.
void PartsDataInfo::SetPause_Deco(bool pause) {
    for (const PartsDecoInfo& place : _decoList) {
        if (!place.DecoObject) continue;
        for (const auto& particles : place.DecoObject->GetComponentsInChildren<ParticleSystem>(/*withInactive=*/true))
            pause ? particles->Pause() : particles->Play();
        for (const auto& animator : place.DecoObject->GetComponentsInChildren<Animator>(/*withInactive=*/true))
            animator->SetSpeed(pause ? 0 : 1);
    }
}
