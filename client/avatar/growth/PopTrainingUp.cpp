/*
 * Fills the popup for a raised skill with its pictures, its new level and its value before and
 * after.
 */
#include "client/avatar/growth/PopTrainingUp.h"

#include "client/app/sound/SoundManager.h"
#include "client/avatar/growth/TrainingUtility.h"
#include "engine/animation/Animator.h"

DESCRIBE(PopTrainingUp, _bg, _trainingIconImage, _skillAnimator, _trainingText, _trainingLevelText, _prevLevelValueText,
         _currentLevelValueText)

using namespace LanguageUtility;
using namespace TrainingUtility;

void PopTrainingUp::OpenPop(SkillType skillType, int level) {
    Celebrate();
    SoundManager::Instance().Play(FXSound::Grade_get);
    _skillAnimator->Play("Levelup");
    _trainingIconImage->SetSprite(GetSprite_Skill(skillType));
    _bg->SetSprite(GetSprite_Level(skillType, level));
    _trainingLevelText->SetText(GetDescriptionFormat("training_lv", level));
    // The enumerator's name ends the key, so Perfect reads "stageeffect_training_status_Perfect".
    const std::string skillKey = "stageeffect_training_status_" + EnumName(skillType);
    _trainingText->SetText(GetDescription(skillKey));
    // The kind of value is taken at the new level and used for both labels, so they are written
    // alike.
    const bool isPercent = GetTrainingShowValueType(skillType, level) == AddValueType::Percent;
    auto show = [&](TextLabel& label, int shownLevel) {
        // A percent value is stored as a fraction: 0.05 is shown as 5.
        float value = GetTrainingValue(skillType, shownLevel);
        label.SetText(isPercent ? GetDescriptionFormat("stageeffect_training_status_num_1", value * 100)
                                : GetDescriptionFormat("stageeffect_training_status_num_2", value));
    };
    // For level 1 this asks for the value of level 0.
    show(*_prevLevelValueText, level - 1);
    show(*_currentLevelValueText, level);
}
