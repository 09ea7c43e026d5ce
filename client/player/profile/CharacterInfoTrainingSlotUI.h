#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Player.h"

class TextLabel;

// A skill and the user's level in it.
class CharacterInfoTrainingSlotUI : public CommonBehaviour {
    COMPONENT(CharacterInfoTrainingSlotUI, CommonBehaviour)
public:
    void SetData(const std::vector<Messages::TrainingInfo>& trainingInfo); // empty for a skill that isn't in it

private:
    SharedDefine_Skill::SkillType _skillType{};
    Ref<TextLabel> _levelText;
};
