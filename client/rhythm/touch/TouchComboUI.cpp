/*
 * Shows the current combo, colours it by how clean the run has been and sets off effects at
 * certain counts. SetJudgeMentCombo is the entry for each judgement: it updates the two flags
 * behind the colour, then hides the number or shows it and calls ShowEffects. A subclass can add
 * its own effects by overriding ShowEffects and HideParts.
 */
#include "client/rhythm/touch/TouchComboUI.h"

#include "client/ui/motion/TextCountAnimation.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(TouchComboUI, _uiGroup, _comboUIGroup, _comboTextCountAnimation, _allPerfectComboColor, _allComboColor,
         _defaultComboColor, _comboOverCheckValue, _comboOverEffect, _nComboEffectCount, _nComboEffect,
         _nComboEffectText)

void TouchComboUI::Wake() {
    CommonBehaviour::Wake();
    _comboTextCountAnimation->Initialize(0);
    _comboTextCountAnimation->AnimationText()->SetColor(GetComboColor());
    HideParts();
}

void TouchComboUI::HideParts() {
    for (const Ref<SceneObject>& part : {_comboUIGroup, _comboOverEffect, _nComboEffect}) part->SetActive(false);
}

void TouchComboUI::SetEnableUI(bool enable) {
    if (!enable) HideParts(); // an effect that is still on would begin anew
    _uiGroup->SetActive(enable);
}

void TouchComboUI::SetJudgeMentCombo(Judgement judgement, int comboCount) {
    if (judgement == Judgement::Invalid) return _comboUIGroup->SetActive(false);
    // Comes before the early return below, so that a miss, which hides the number, still costs the
    // colour.
    CheckCombo(judgement, comboCount);
    bool isShown = judgement != Judgement::Miss && comboCount > 0;
    _comboUIGroup->SetActive(isShown);
    if (!isShown) return _comboOverEffect->SetActive(false);
    _comboTextCountAnimation->SetCount(comboCount);
    ShowEffects(comboCount);
}

// Once lost, neither comes back.
void TouchComboUI::CheckCombo(Judgement judgement, int comboCount) {
    if (comboCount < 1) _isAllCombo = false;
    // A Great at a count of 5 ends only the all-Perfect state; a count of 0 ends both, whatever
    // the judgement.
    if (!_isAllCombo || judgement != Judgement::Perfect) _isAllPerfectCombo = false;
    _comboTextCountAnimation->AnimationText()->SetColor(GetComboColor());
}

Color TouchComboUI::GetComboColor() const {
    // All-Perfect has to be asked first, because it holds only while the other flag does too.
    return _isAllPerfectCombo ? _allPerfectComboColor : _isAllCombo ? _allComboColor : _defaultComboColor;
}

void TouchComboUI::ShowEffects(int comboCount) {
    ShowMoment(_nComboEffectCount, comboCount, *_nComboEffect, *_nComboEffectText);
    // With the default of 99 the effect starts at the 100th and plays again on each note after it.
    if (comboCount > _comboOverCheckValue) Restart(*_comboOverEffect);
}

void TouchComboUI::ShowMoment(const std::vector<int>& counts, int comboCount, SceneObject& effect,
                              TextLabel& text) const {
    // Only an exact match counts, so a combo that jumps past a listed number does not show it.
    if (std::ranges::find(counts, comboCount) == counts.end()) return;
    text.SetText(Format("{0:n0}", comboCount));
    text.SetColor(GetComboColor());
    Restart(effect);
}

void TouchComboUI::Restart(SceneObject& effect) {
    // Off and on again, because an effect that is still on would not start over.
    effect.SetActive(false);
    effect.SetActive(true);
}
