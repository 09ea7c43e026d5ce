/*
 * Shows the grade of the last note and the running combo, and swaps the combo for a larger display
 * in the centre at chosen counts. Two timers act on the alpha of the run: the fade of HideRun and
 * the end of a celebration. Whatever sets the alpha anew has to mind both.
 */
#include "client/rhythm/touch/MaxBeatJudgeMentComboUI.h"

#include "engine/render/Sprite.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"

DESCRIBE(MaxBeatJudgeMentSpriteInfo, judgement, JudgeMentSprite)
DESCRIBE(MaxBeatJudgeMentComboUI, _run, _judgeMent, _judgeMentImage, _judgeMentSpriteInfo, _centerComboEffectCount,
         _centerCombo, _centerComboEffectText)

void MaxBeatJudgeMentComboUI::HideParts() {
    TouchComboUI::HideParts();
    _judgeMent->SetActive(false);
    _centerCombo->SetActive(false);
}

void MaxBeatJudgeMentComboUI::SetJudgeMentCombo(Judgement judgement, int comboCount) {
    // A fade still running would go on to hide the run that is shown again here.
    _hiding.Cancel();
    // Set before the base call, so that a celebration started from there can still hide the run. A
    // note judged 0.5 seconds into one leaves the run hidden.
    _run->SetAlpha(_celebration.IsRunning() ? 0 : 1);
    TouchComboUI::SetJudgeMentCombo(judgement, comboCount);
    auto info = std::ranges::find(_judgeMentSpriteInfo, judgement, &MaxBeatJudgeMentSpriteInfo::judgement);
    if (info == _judgeMentSpriteInfo.end()) return;
    _judgeMentImage->SetSprite(info->JudgeMentSprite);
    _judgeMentImage->GetRect().SetSizeDelta(info->JudgeMentSprite->InterfaceSize());
    Restart(*_judgeMent);
}

void MaxBeatJudgeMentComboUI::HideRun() {
    // Its delayed call would otherwise bring the run back after the fade.
    _celebration.Cancel();
    _hiding.Cancel();
    _hiding = Tween::Fade(*_run, 0, 0.3f);
}

void MaxBeatJudgeMentComboUI::ShowEffects(int comboCount) {
    TouchComboUI::ShowEffects(comboCount);
    if (!std::ranges::count(_centerComboEffectCount, comboCount)) return;
    ShowMoment(_centerComboEffectCount, comboCount, *_centerCombo, *_centerComboEffectText);
    constexpr float Length = 1.2f; // the same number needn't stand there twice
    _run->SetAlpha(0);
    _celebration = Tween::DelayedCall(this, Length, [this] { _run->SetAlpha(1); });
}
