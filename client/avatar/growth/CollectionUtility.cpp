/*
 * Answers questions about collections from the data tables and the player's progress. The master
 * row of a collection leads to its materials through MaterialGroupId and to its bonuses through
 * SkillGroupId. Progress arrives as indexes of material rows, which are turned back into items and
 * compared with the list to tell what is gathered and whether the collection can be registered.
 * The functions keep no state of their own, so each call searches the tables again.
 */
#include "client/avatar/growth/CollectionUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/growth/CollectionNetData.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/storage/packages/KvUtility.h"

using namespace SharedDefine_Skill;

namespace CollectionUtility {

DESCRIBE_ENUM(CollectionSkillCategoryType, None, Judgement, ShowDancer, LordOfStar, StarAcademy, LegendCrew)

// A date that can't be read is the earliest one, and hides its collection.
static bool IsOpen(const CollectionMasterCSVData& collection) {
    if (!collection.IsView()) return false;
    if (collection.collectionType != CollectionType::Time) return true;
    DateTime now = NetDataManager::ServerTime();
    // Both ends are excluded: a collection that opens at 10:00 is still hidden at exactly 10:00,
    // and at its end time it is already gone. The time is the server's, so the clock of the device
    // has no say.
    return collection.OpenTime != DateTime() && collection.OpenTime < now && now < collection.EndTime;
}

MasterList GetAllCollectionList() {
    MasterList list = CSVDataManager::COLLECTION_MASTER.Where(IsOpen);
    std::ranges::reverse(list);
    return list;
}

// Keeps the order of the given list, so one that is already reversed stays reversed.
MasterList GetCollectionCategoryList(const MasterList& list, CollectionCategoryType collectionCategoryType) {
    MasterList found;
    for (const auto& row : list)
        if (row->collectionCategoryType == collectionCategoryType) found.push_back(row);
    return found;
}

MasterList GetCollectionMasterCSVList(CollectionCategoryType collectionCategoryType) {
    return GetCollectionCategoryList(GetAllCollectionList(), collectionCategoryType);
}

MasterList GetCollectionCategoryTypeList(CollectionCategoryType type) {
    // Tests IsView alone and not the dates, so a Time collection is still listed after its end.
    return CSVDataManager::COLLECTION_MASTER.Where(
        [=](const CollectionMasterCSVData& row) { return row.IsView() && row.collectionCategoryType == type; });
}

// Leaves the dates out as well, because a completed collection must still be found when its time
// is over. The row is empty for an unknown or hidden index, and callers have to test it.
TableRow<CollectionMasterCSVData> GetCollectionMasterCSVData(int64_t index) {
    return CSVDataManager::COLLECTION_MASTER.First(
        [=](const CollectionMasterCSVData& row) { return row.Index == index && row.IsView(); });
}

// Only rows that fit the gender are taken, so the number of materials can differ between players.
// A material whose item isn't found stays in the list with an empty item row.
std::vector<MaterialData> GetCollectionMaterial(int materialGroupId, GenderType genderType) {
    std::vector<MaterialData> materials;
    for (const auto& row : CSVDataManager::COLLECTION_MATERIAL.Where([=](const CollectionMaterialCSVData& row) {
             return row.MaterialGroupId == materialGroupId && KvUtility::IsValidGender(row.genderType, genderType);
         }))
        materials.push_back(
            {.msg = LanguageUtility::GetDescription(row->languageKeySnack),
             .obtainItemTableData = ObtainTableUtility::GetObtainItemTableData(row->obtainType, row->ObtainId)});
    return materials;
}

TableRow<CollectionMaterialCSVData> GetCollectionMaterialCSVData(int64_t index) {
    return CSVDataManager::COLLECTION_MATERIAL.First(
        [=](const CollectionMaterialCSVData& row) { return row.Index == index; });
}

bool IsGathered(const MaterialData& material, const Messages::CollectionInfo& info) {
    const ObtainTableUtility::ItemRow& item = material.obtainItemTableData;
    // Compares the item and not the index of the material row, so another row that stands for the
    // same item counts too. A material without an item row is never gathered.
    return item && std::ranges::any_of(info.TakeMaterialIndexs, [&](int64_t index) {
               auto taken = GetCollectionMaterialCSVData(index);
               return taken && taken->obtainType == item->ObtainType && taken->ObtainId == item->Index;
           });
}

int GetGatheredCount(const std::vector<MaterialData>& materials, const Messages::CollectionInfo& info) {
    return static_cast<int>(
        std::ranges::count_if(materials, [&](const MaterialData& material) { return IsGathered(material, info); }));
}

bool CanRegister(const std::vector<MaterialData>& materials, const Messages::CollectionInfo& info) {
    // One material without an item row is enough to block the collection: of three at most two can
    // count, and 2 is not 3. An empty list passes, as 0 equals 0.
    return GetGatheredCount(materials, info) == std::ssize(materials);
}

SkillList GetCollectionSkillGroupList(int skillGroupId) {
    return CSVDataManager::COLLECTION_SKILL.Where(
        [=](const CollectionSkillCSVData& row) { return row.SkillGroupId == skillGroupId; });
}

SkillList GetApplySkillList(CollectionSkillCategoryType category) {
    SkillList skills;
    // Goes from each completed collection to its skills. A collection whose master row is hidden
    // or gone adds nothing, and a skill found in two collections is listed twice, once for each.
    for (const Messages::CollectionBase& complete : NetDataManager::CollectionNetData().CompleteCollectionList())
        if (auto collection = GetCollectionMasterCSVData(complete.CollectionIndex))
            for (const auto& skill : GetCollectionSkillGroupList(collection->SkillGroupId))
                if (GetCollectionSkillCategory(skill->skillType) == category) skills.push_back(skill);
    return skills;
}

CollectionSkillCategoryType GetCollectionSkillCategory(SkillType skillType) {
    // The four judgements share one category, while the other kinds have their own. A new skill
    // type falls to None until it gets a case here, and GetApplySkillList then leaves it out of
    // the named categories.
    switch (skillType) {
    case SkillType::Perfect:
    case SkillType::Great:
    case SkillType::Cool:
    case SkillType::Bad: return CollectionSkillCategoryType::Judgement;
    case SkillType::ShowDancer: return CollectionSkillCategoryType::ShowDancer;
    case SkillType::LordOfStar: return CollectionSkillCategoryType::LordOfStar;
    case SkillType::StarAcademy: return CollectionSkillCategoryType::StarAcademy;
    case SkillType::LegendCrew: return CollectionSkillCategoryType::LegendCrew;
    default: return CollectionSkillCategoryType::None;
    }
}

float GetShowValue(const CollectionSkillCSVData& skill) {
    return skill.addValueType == AddValueType::Percent ? skill.AddValue * 100 : skill.AddValue;
}

std::string GetSkillText(const std::string& key, const CollectionSkillCSVData& skill) {
    // The name of the enumerator becomes part of the key, so renaming one breaks its texts. A flat
    // bonus for Great with the key "collection_list_status" reads
    // "collection_list_status_Great_value".
    const char* ending = skill.addValueType == AddValueType::Percent ? "_percent" : "_value";
    return LanguageUtility::GetDescriptionFormat(key + "_" + EnumName(skill.skillType) + ending, GetShowValue(skill));
}

} // namespace CollectionUtility
