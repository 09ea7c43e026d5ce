#include "client/rhythm/touch/MaxBeatJudgeMentComboUI.h"

#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"

DESCRIBE(MaxBeatJudgeMentSpriteInfo, judgement, JudgeMentSprite)
DESCRIBE(MaxBeatJudgeMentComboUI, _judgeMent, _judgeMentImage, _judgeMentSpriteInfo, _centerComboEffectCount,
         _centerCombo, _centerComboEffectText)

void MaxBeatJudgeMentComboUI::Wake() {
    TouchComboUI::Wake();
    _judgeMent->SetActive(false);
    _centerCombo->SetActive(false);
}

void MaxBeatJudgeMentComboUI::SetJudgeMentCombo(Judgement judgement, int comboCount) {
    TouchComboUI::SetJudgeMentCombo(judgement, comboCount);
    auto info = std::ranges::find(_judgeMentSpriteInfo, judgement, &MaxBeatJudgeMentSpriteInfo::judgement);
    if (info == _judgeMentSpriteInfo.end()) return;
    _judgeMentImage->SetSprite(info->JudgeMentSprite);
    _judgeMentImage->GetRect().SetSizeDelta(info->JudgeMentSprite->InterfaceSize());
    Restart(*_judgeMent);
}

void MaxBeatJudgeMentComboUI::ShowEffects(int comboCount) {
    TouchComboUI::ShowEffects(comboCount);
    ShowMoment(_centerComboEffectCount, comboCount, *_centerCombo, *_centerComboEffectText);
}
