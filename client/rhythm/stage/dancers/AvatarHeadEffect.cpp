/*
 * Keeps an effect at a dancer's head and turned to the camera, once when the target is set and
 * then in LateUpdate.
 */
#include "client/rhythm/stage/dancers/AvatarHeadEffect.h"

#include "client/avatar/AvatarController.h"

DESCRIBE(AvatarHeadEffect, _tracker)

void AvatarHeadEffect::SetTarget(int slotIndex, const Ref<AvatarController>& avatar,
                                 const Ref<Transform>& cameraTransform) {
    _slotIndex = slotIndex;
    _targetAvatarController = avatar;
    _targetHead = avatar->HeadBoneTransform();
    _targetCamera = cameraTransform;
    // Places the effect at once instead of leaving it at its old position until the next
    // LateUpdate.
    Track();
}

// Without the avatar Track returns early, so the head and camera may stay set.
void AvatarHeadEffect::Clear() { _targetAvatarController = nullptr; }

void AvatarHeadEffect::LateUpdate() {
    CommonBehaviour::LateUpdate();
    Track();
}

void AvatarHeadEffect::Track() {
    if (!_targetAvatarController || !_targetHead || !_targetCamera) return;
    _tracker.Follow(GetTransform(), *_targetHead, _targetAvatarController->GetTransform());
    HeadTracker::Face(GetTransform(), _targetCamera);
}
