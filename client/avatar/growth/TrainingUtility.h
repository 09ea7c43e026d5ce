#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/GrowthTables.h"
#include "protocol/Player.h"

class Sprite;

// The rules of training. Each of eight skills rises level by level, for the materials of its present level. At some
// levels, its gates, a skill waits until all others of its lock group have come to theirs of the same step.
namespace TrainingUtility {

using SharedDefine_Skill::SkillCategoryType, SharedDefine_Skill::SkillType, SharedDefine_Skill::AddValueType;
using SkillInfoList = std::vector<Messages::TrainingInfo>;

TableRow<TrainingMasterCSVData> GetTraining_MasterCSVData(SkillType skillType, int level);
SkillCategoryType GetSkillCategoryType(SkillType type);
bool IsMaxLevel(SkillType type, int level);
AddValueType GetTrainingShowValueType(SkillType skillType, int level);
float GetTrainingValue(SkillType skillType, int level); // 0.05 stands for 5 percent
// What it does, with the value of that level, written in the kind of value that is given.
std::string GetValueText(SkillType skillType, int level, AddValueType showValueType);

using MaterialList = std::vector<TableRow<TrainingMaterialCSVData>>;
MaterialList GetTrainingMaterial(int64_t groupId);
int64_t GetOwnedQty(const TrainingMaterialCSVData& material);
bool CanPay(const MaterialList& materials);

Shared<Sprite> GetSprite_Skill(SkillType skillType);
Shared<Sprite> GetSprite_Level(SkillType skillType, int level); // the medal behind it; none for an unknown level

// A level without its row locks nothing.
bool IsLock(const SkillInfoList& dataList, SkillType skilltype, int level, SkillCategoryType categoryType);
struct LockProgress {
    int Level = 0;                               // the gate at which the skill stands; 0: at none
    int CompleteCount = 0, CompleteMaxCount = 0; // skills of the group that have come to theirs, and all
};
LockProgress GetLockProgress(const SkillInfoList& dataList, SkillType skillType, int level,
                             SkillCategoryType categoryType);

} // namespace TrainingUtility
