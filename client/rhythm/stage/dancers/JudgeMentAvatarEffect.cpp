/*
 * SetJudgeMent fills in the effect, ties it to a dancer and starts a timer, at whose end the
 * controller takes it back by its slot.
 */
#include "client/rhythm/stage/dancers/JudgeMentAvatarEffect.h"

#include "client/rhythm/stage/dancers/JudgeMentAvatarEffectController.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(JudgeMentAvatarEffect, _xPerfectText, _actionTime)

void JudgeMentAvatarEffect::SetJudgeMent(int slotIndex, Judgement judgement, int xPerfect,
                                         const Ref<AvatarController>& targetAvatarController,
                                         const Ref<Transform>& cameraTransform) {
    // A reused effect may still show an old number, so the label is switched off unless this is a
    // Perfect with a run of at least 1.
    const bool isCounted = judgement == Judgement::Perfect && xPerfect > 0;
    if (_xPerfectText) _xPerfectText->GetObject().SetActive(isCounted);
    if (_xPerfectText && isCounted) _xPerfectText->SetText(Format("x{0}", xPerfect));
    SetTarget(slotIndex, targetAvatarController, cameraTransform);
    _actionTween.Stop();
    _actionTween = Invoke({this, [this] { _judgeMentEffectController->RemoveJudgement(_slotIndex); }}, _actionTime);
}

void JudgeMentAvatarEffect::Clear() {
    AvatarHeadEffect::Clear();
    // A timer left running would later remove whatever the slot shows by then.
    _actionTween.Stop();
}
