#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/GrowthTables.h"
#include "protocol/Player.h"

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
std::vector<TableRow<TrainingMaterialCSVData>> GetTrainingMaterial(int64_t groupId);

// A level without its row locks nothing.
bool IsLock(const SkillInfoList& dataList, SkillType skilltype, int level, SkillCategoryType categoryType);
struct LockProgress {
    int Level = 0;                               // the gate at which the skill stands; 0: at none
    int CompleteCount = 0, CompleteMaxCount = 0; // skills of the group that have come to theirs, and all
};
LockProgress GetLockProgress(const SkillInfoList& dataList, SkillType skillType, int level,
                             SkillCategoryType categoryType);

} // namespace TrainingUtility
