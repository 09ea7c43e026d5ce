#pragma once

#include "client/avatar/HeadTracker.h"
#include "client/base/CommonBehaviour.h"

class AvatarController;
class JudgeMentAvatarEffectController;

// Something that shows for a while over the head of a dancer, with its face to the camera.
class AvatarHeadEffect : public CommonBehaviour {
    COMPONENT(AvatarHeadEffect, CommonBehaviour)
public:
    void Initialize(const Ref<JudgeMentAvatarEffectController>& controller) { _judgeMentEffectController = controller; }
    virtual void Clear(); // back to its pool

protected:
    void SetTarget(int slotIndex, const Ref<AvatarController>& avatar, const Ref<Transform>& cameraTransform);
    void LateUpdate() override;

    Ref<JudgeMentAvatarEffectController> _judgeMentEffectController;
    int _slotIndex = 0;

private:
    void Track();

    HeadTracker _tracker;
    Ref<AvatarController> _targetAvatarController;
    Ref<Transform> _targetHead, _targetCamera;
};
