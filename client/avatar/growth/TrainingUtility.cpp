/*
 * Looks up the training tables and answers from them what a skill gives, what its next level costs
 * and whether it must wait for others. Most lookups go through the master row of a skill and
 * level, which leads on to a material group and a lock group; a missing row gives a neutral answer
 * such as zero, null or an empty list. For locks, the skill's level is first turned into a step,
 * its position in the skill's own list of gate levels, and the other skills are then compared with
 * their own gate at that same step. Nothing is kept between calls, so the caller passes in the
 * list of skills.
 */
#include "client/avatar/growth/TrainingUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"
#include "client/storage/packages/ResourceLoad.h"

#include <ranges>

namespace TrainingUtility {

using Messages::TrainingInfo;

TableRow<TrainingMasterCSVData> GetTraining_MasterCSVData(SkillType skillType, int level) {
    return CSVDataManager::TRAINING_MASTER.First(
        [=](const TrainingMasterCSVData& row) { return row.SkillType == skillType && row.Level == level; });
}

// Works by ranges, so it depends on the order of the values in SkillType: a value placed between
// two ends joins that category, and one outside both ranges belongs to None.
SkillCategoryType GetSkillCategoryType(SkillType type) {
    if (type >= SkillType::Perfect && type <= SkillType::Bad) return SkillCategoryType::Judgement;
    if (type >= SkillType::ShowDancer && type <= SkillType::LegendCrew) return SkillCategoryType::Contents;
    return SkillCategoryType::None;
}

bool IsMaxLevel(SkillType type, int level) {
    // Stays empty for a skill without rows, and an empty optional equals no level, so such a skill
    // is not at its maximum. With rows for 1, 2 and 3, level 3 gives true, and 4 gives false
    // because the test is for equality.
    std::optional<int> highest;
    for (const auto& row : CSVDataManager::TRAINING_MASTER)
        if (row->SkillType == type) highest = std::max(highest.value_or(row->Level), row->Level);
    return highest == level;
}

AddValueType GetTrainingShowValueType(SkillType skillType, int level) {
    auto row = GetTraining_MasterCSVData(skillType, level);
    return row ? row->ValueType : AddValueType::None;
}

float GetTrainingValue(SkillType skillType, int level) {
    auto row = GetTraining_MasterCSVData(skillType, level);
    return row ? row->AddValue : 0;
}

// The kind of value picks both the text key and the scale: 0.05 is written as 5 with the
// "_percent" text, and as 0.05 with the "_value" text. A level without a row is written as 0.
std::string GetValueText(SkillType skillType, int level, AddValueType showValueType) {
    const std::string key = "training_status_guide_" + EnumName(skillType);
    const float value = GetTrainingValue(skillType, level);
    return showValueType == AddValueType::Percent ? LanguageUtility::GetDescriptionFormat(key + "_percent", value * 100)
                                                  : LanguageUtility::GetDescriptionFormat(key + "_value", value);
}

MaterialList GetTrainingMaterial(int64_t groupId) {
    return CSVDataManager::TRAINING_MATERIAL.Where(
        [=](const TrainingMaterialCSVData& row) { return row.MaterialGroupId == groupId; });
}

int64_t GetOwnedQty(const TrainingMaterialCSVData& material) {
    // Without an inventory for this kind of item the player counts as owning none.
    const ItemInventoryInfo* inventory = InventoryUtility::GetInventory(material.ObtainType, material.ObtainId);
    return inventory ? inventory->GetItemTotalQty(material.ObtainType, material.ObtainId) : 0;
}

bool CanPay(const MaterialList& materials) {
    // True for an empty list, so a caller must find out for itself whether the level has a row at
    // all.
    return std::ranges::all_of(materials, [](const auto& material) { return GetOwnedQty(*material) >= material->Qty; });
}

Shared<Sprite> GetSprite_Skill(SkillType skillType) {
    return ResourceLoad::Load<Sprite>("Growth/skill_" + EnumName(skillType));
}

Shared<Sprite> GetSprite_Level(SkillType skillType, int level) {
    auto row = GetTraining_MasterCSVData(skillType, level);
    return row ? ResourceLoad::Load<Sprite>("Growth/" + row->LevelBG) : nullptr;
}

namespace {

// The gates of a skill at a level; none in another category.
TableRow<TrainingLockCSVData> GatesOf(SkillType type, int level, SkillCategoryType categoryType) {
    auto master = GetTraining_MasterCSVData(type, level);
    if (!master || GetSkillCategoryType(type) != categoryType) return nullptr;
    // The lock group comes from the master row of the present level, so the gates that apply can
    // change as the skill rises. If several rows fit, the last one counts.
    const auto rows = CSVDataManager::TRAINING_LOCK.Where([&](const TrainingLockCSVData& row) {
        return row.LockGroupId == master->LockGroupId && row.SkillType == type;
    });
    return rows.empty() ? nullptr : rows.back();
}

// Which of its gates the skill stands at; -1: none.
int StepAt(SkillType type, int level, SkillCategoryType categoryType) {
    // Gives the index of the last gate equal to the level. With gates 5, 10, 10 and level 10, the
    // search from the end stops at index 2, its base() is position 3, and 3 - 1 gives 2. With
    // level 7 the search runs out, base() is the beginning, and 0 - 1 gives the -1 for none.
    auto gates = GatesOf(type, level, categoryType);
    if (!gates) return -1;
    auto fromLast = std::ranges::find(gates->LockLevelArray | std::views::reverse, level); // one may stand there twice
    return static_cast<int>(fromLast.base() - gates->LockLevelArray.begin()) - 1;
}

enum class Place { Before, Reached, Unknown };

// Compares a skill with its own gate at the given step, which must not be negative. With gates 5
// and 10 and step 1, level 8 is Before and level 10 is Reached. A skill of another category,
// without gates or with too few of them is Unknown, which neither locks others nor counts as
// complete.
Place PlaceOf(const TrainingInfo& skill, int step, SkillCategoryType categoryType) {
    auto gates = GatesOf(skill.SkillType, skill.Level, categoryType);
    if (!gates || step >= std::ssize(gates->LockLevelArray)) return Place::Unknown;
    return skill.Level < gates->LockLevelArray[step] ? Place::Before : Place::Reached;
}

} // namespace

bool IsLock(const SkillInfoList& dataList, SkillType skilltype, int level, SkillCategoryType categoryType) {
    int step = StepAt(skilltype, level, categoryType);
    // The test of step has to come first, since PlaceOf uses it as an index. A single skill still
    // before its gate is enough to lock. Skills at the same level are passed over, which also
    // leaves out the skill itself when it is in the list.
    return step >= 0 && std::ranges::any_of(dataList, [=](const TrainingInfo& other) {
               return other.Level != level && PlaceOf(other, step, categoryType) == Place::Before;
           });
}

LockProgress GetLockProgress(const SkillInfoList& dataList, SkillType skillType, int level,
                             SkillCategoryType categoryType) {
    LockProgress progress;
    auto master = GetTraining_MasterCSVData(skillType, level);
    if (!master) return progress;
    // Counts the table rows of the lock group, not the skills in dataList, and does so before the
    // step is looked at. A skill that stands at no gate thus still reports the maximum, with Level
    // and CompleteCount at 0.
    for (const auto& row : CSVDataManager::TRAINING_LOCK)
        progress.CompleteMaxCount += row->LockGroupId == master->LockGroupId;
    int step = StepAt(skillType, level, categoryType);
    if (step < 0) return progress;
    progress.Level = level;
    // The skill itself is counted too if it is in the list, as its level equals the given one. The
    // category is tested first because that equality alone would also let in skills of other
    // categories.
    for (const TrainingInfo& skill : dataList)
        if (GetSkillCategoryType(skill.SkillType) == categoryType)
            progress.CompleteCount += skill.Level == level || PlaceOf(skill, step, categoryType) == Place::Reached;
    return progress;
}

} // namespace TrainingUtility
