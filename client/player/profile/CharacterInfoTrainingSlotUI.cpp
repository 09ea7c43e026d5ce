/*
 * Shows the level of the one skill that this slot stands for.
 */
#include "client/player/profile/CharacterInfoTrainingSlotUI.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CharacterInfoTrainingSlotUI, _skillType, _levelText)

void CharacterInfoTrainingSlotUI::SetData(const std::vector<Messages::TrainingInfo>& trainingInfo) {
    // A skill that isn't in the list clears the text, so no level of an earlier user remains.
    auto skill = std::ranges::find(trainingInfo, _skillType, &Messages::TrainingInfo::SkillType);
    _levelText->SetText(
        skill == trainingInfo.end() ? "" : LanguageUtility::GetDescriptionFormat("training_lv", skill->Level));
}
