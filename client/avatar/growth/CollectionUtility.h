#pragma once

#include "client/data/tables/GrowthTables.h"
#include "client/items/ObtainTableUtility.h"

namespace Messages {
struct CollectionInfo;
}

// The rules of the collection book. Whoever has all materials of a collection can register it, and its skills count
// from then on. While the tables aren't loaded every list is empty.
namespace CollectionUtility {

enum class CollectionSkillCategoryType : int { None, Judgement, ShowDancer, LordOfStar, StarAcademy, LegendCrew };
DESCRIBED_ENUM(CollectionSkillCategoryType)

struct MaterialData {
    std::string msg; // a hint where to find it
    ObtainTableUtility::ItemRow obtainItemTableData;
};

using MasterList = std::vector<TableRow<CollectionMasterCSVData>>;
MasterList GetAllCollectionList(); // that can be seen now, the last one of the table first
MasterList GetCollectionCategoryList(const MasterList& list,
                                     SharedDefine_Skill::CollectionCategoryType collectionCategoryType);
MasterList GetCollectionMasterCSVList(SharedDefine_Skill::CollectionCategoryType collectionCategoryType);
MasterList GetCollectionCategoryTypeList(SharedDefine_Skill::CollectionCategoryType type); // at any time
TableRow<CollectionMasterCSVData> GetCollectionMasterCSVData(int64_t index);               // at any time

std::vector<MaterialData> GetCollectionMaterial(int materialGroupId, GenderType genderType);
TableRow<CollectionMaterialCSVData> GetCollectionMaterialCSVData(int64_t index);
bool IsGathered(const MaterialData& material, const Messages::CollectionInfo& info);
int GetGatheredCount(const std::vector<MaterialData>& materials, const Messages::CollectionInfo& info);
bool CanRegister(const std::vector<MaterialData>& materials, const Messages::CollectionInfo& info);

using SkillList = std::vector<TableRow<CollectionSkillCSVData>>;
SkillList GetCollectionSkillGroupList(int skillGroupId);
SkillList GetApplySkillList(CollectionSkillCategoryType category); // of all that the player has completed
CollectionSkillCategoryType GetCollectionSkillCategory(SharedDefine_Skill::SkillType skillType);
float GetShowValue(const CollectionSkillCSVData& skill); // 0.05 is shown as 5 percent
// The text that the key has for this kind of bonus, such as "collection_success_Perfect_percent".
std::string GetSkillText(const std::string& key, const CollectionSkillCSVData& skill);

} // namespace CollectionUtility
