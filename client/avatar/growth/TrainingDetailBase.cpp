/*
 * Shows the skills of one category, with their levels and locks, and hands the selected one to the
 * detail view. Levels are read from the player's data on each refresh and not kept here. A
 * successful level-up redraws both and opens the popup for it.
 */
#include "client/avatar/growth/TrainingDetailBase.h"

#include "client/avatar/growth/PopTrainingUp.h"
#include "client/avatar/growth/TrainingDetailInfo.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(SkillData, TrainingSkillType, TextFiled, SelectObj, LockObj)
DESCRIBE(TrainingDetailBase, _skillCategoryType, _skillTypeObjs, _trainingDetailInfo, OnSelectSkill)

using Messages::TrainingInfo;
using SharedDefine_Skill::SkillType;

// Points into the player's own list, so use the result at once and don't keep it. It is null for a
// skill that the list doesn't hold.
static const TrainingInfo* FindSkill(SkillType type) {
    const auto& skills = NetDataManager::PlayerData().TrainingInfoList;
    auto found = std::ranges::find(skills, type, &TrainingInfo::SkillType);
    return found == skills.end() ? nullptr : &*found;
}

void TrainingDetailBase::OpenUI() {
    GetObject().SetActive(true);
    RenewalLockObjectUI();
    // Needs at least one button in the list. Select is called directly because OnSelectSkill would
    // skip a skill that is already current.
    Select(_skillTypeObjs.front().TrainingSkillType);
}

void TrainingDetailBase::CloseUI() { GetObject().SetActive(false); }

bool TrainingDetailBase::IsLock(const TrainingInfo& skill) const {
    return TrainingUtility::IsLock(NetDataManager::PlayerData().TrainingInfoList, skill.SkillType, skill.Level,
                                   _skillCategoryType);
}

void TrainingDetailBase::RenewalLockObjectUI() {
    for (const SkillData& button : _skillTypeObjs) {
        const TrainingInfo* skill = FindSkill(button.TrainingSkillType);
        // A skill that the player's list lacks shows no lock, and its level text stays as it was.
        button.LockObj->SetActive(skill && IsLock(*skill));
        if (skill) button.TextFiled->SetText(LanguageUtility::GetDescriptionFormat("training_lv", skill->Level));
    }
}

void TrainingDetailBase::OnSelectSkill(SkillType skillType) {
    if (skillType != _currentSkillType) Select(skillType);
}

void TrainingDetailBase::Select(SkillType skillType) {
    _currentSkillType = skillType;
    for (const SkillData& button : _skillTypeObjs) button.SelectObj->SetActive(button.TrainingSkillType == skillType);
    const TrainingInfo* skill = FindSkill(skillType);
    _trainingDetailInfo->GetObject().SetActive(skill != nullptr); // else it would go on showing, and raising, another
    if (skill)
        _trainingDetailInfo->Show(*skill, IsLock(*skill),
                                  TrainingUtility::GetLockProgress(NetDataManager::PlayerData().TrainingInfoList,
                                                                   skillType, skill->Level, _skillCategoryType));
}

void TrainingDetailBase::PacketResultCallback(PacketHeader, int result) {
    // The level is read here as the new one, so the player's data must be up to date before this
    // runs.
    const TrainingInfo* skill = FindSkill(_currentSkillType);
    if (!Succeeded(result) || !skill) return;
    // All buttons are redone, not just the raised one, because a lock is worked out from the whole
    // list of skills.
    RenewalLockObjectUI();
    Select(_currentSkillType);
    PopTrainingUp::CreatePopup()->OpenPop(_currentSkillType, skill->Level);
}
