#pragma once

#include "client/avatar/growth/TrainingUtility.h"
#include "client/net/PacketCallbackBase.h"

class TextLabel;
class TrainingDetailInfo;

// The button of a skill.
struct SkillData {
    RECORD(SkillData)
    SharedDefine_Skill::SkillType TrainingSkillType{};
    Ref<TextLabel> TextFiled; // its level
    Ref<SceneObject> SelectObj, LockObj;
};

// The skills of one category. The detail view, which both categories share, shows the selected one.
class TrainingDetailBase : public PacketCallbackBase {
    COMPONENT(TrainingDetailBase, PacketCallbackBase)
    PACKET_CALLBACK(PLAYER_MINOR::TrainingLevelUp)
public:
    SharedDefine_Skill::SkillCategoryType CategoryType() const { return _skillCategoryType; }
    void OpenUI(); // begins with its first skill
    void CloseUI();
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void OnSelectSkill(SharedDefine_Skill::SkillType skillType);
    void Select(SharedDefine_Skill::SkillType skillType);
    void RenewalLockObjectUI();
    bool IsLock(const Messages::TrainingInfo& skill) const;

    SharedDefine_Skill::SkillCategoryType _skillCategoryType{};
    std::vector<SkillData> _skillTypeObjs;
    Ref<TrainingDetailInfo> _trainingDetailInfo;
    SharedDefine_Skill::SkillType _currentSkillType{};
};
