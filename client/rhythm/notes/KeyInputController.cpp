/*
 * Turns a press on a key of the pad into input for the note controller. Wake collects the
 * controller and the effects; an arrow key then changes its picture, passes on its _noteKey and
 * plays the effects, while the judge key reports to the controller without a key.
 */
#include "client/rhythm/notes/KeyInputController.h"

#include "engine/animation/ParticleSystem.h"
#include "engine/ui/Image.h"

DESCRIBE(KeyInputController, _noteController, _inputRaycastTarget, _keyFxObj)
DESCRIBE(ArrowKeyInputController, _noteKey, _keyImage, _baseKeyImage, _touchKeyImage, OnClickArrowKey, OnArrowKeyUp)
DESCRIBE(JudgeMentInputController, OnClickJudgeMent)

void KeyInputController::Wake() {
    CommonBehaviour::Wake();
    if (!_noteController) _noteController = GetComponentInParent<BaseNoteController>();
    // Takes the switched-off effects too. Without _keyFxObj the list stays empty and PlayEffects
    // does nothing.
    if (_keyFxObj) _keyFxArray = _keyFxObj->GetComponentsInChildren<ParticleSystem>(/*withInactive=*/true);
}

void KeyInputController::SetValidState(bool valid) { _inputRaycastTarget->SetTouchable(valid); }

void KeyInputController::PlayEffects() {
    for (const Ref<ParticleSystem>& effect : _keyFxArray) effect->Play();
}

void ArrowKeyInputController::OnClickArrowKey() {
    _keyImage->SetSprite(_touchKeyImage);
    _noteController->InputNote(_noteKey);
    PlayEffects();
}

void ArrowKeyInputController::OnArrowKeyUp() { _keyImage->SetSprite(_baseKeyImage); }

void JudgeMentInputController::OnClickJudgeMent() {
    _noteController->InputJudgeMent();
    PlayEffects();
}
