#pragma once

#include "client/rhythm/stage/dancers/AvatarHeadEffect.h"
#include "protocol/Enums.h"

class TextLabel;

// The grade of a bar over the head of a dancer.
class JudgeMentAvatarEffect : public AvatarHeadEffect {
    COMPONENT(JudgeMentAvatarEffect, AvatarHeadEffect)
public:
    float TotalAnimationTime() const { return _actionTime; }
    void SetJudgeMent(int slotIndex, Judgement judgement, int xPerfect,
                      const Ref<AvatarController>& targetAvatarController, const Ref<Transform>& cameraTransform);
    void Clear() override;

private:
    Ref<TextLabel> _xPerfectText;
    float _actionTime = 1; // seconds until it goes
    TaskHandle _actionTween;
};
