/*
 * Answers what a shopping mall grade brings: which shops are open, which conditions and benefits
 * belong to it, and how points are saved. Most answers are looked up in the tables of
 * CSVDataManager by group id, grade or shop, and the functions keep no state of their own. The
 * rest turn a grade into a text or a sprite, after limiting it to the range that the game knows.
 */
#include "client/mall/ShoppingMallGradeUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/items/ObtainTableUtility.h"
#include "engine/core/Decimal.h"
#include "engine/render/Sprite.h"

using namespace ShoppingMallUtility;

namespace ShoppingMallGradeUtility {

// The shop makes no difference: a grade above None opens each of them. GetStoreList follows the
// same rule, so a change here must be made there too.
bool IsValidStore(CostumeShopType, ShoppingMallGradeType playerShoppingMallGrade) {
    return playerShoppingMallGrade > ShoppingMallGradeType::None;
}
ShoppingMallGradeType GetValidStoreMinLevel(CostumeShopType) { return ShoppingMallGradeType::Welcome; }

std::vector<CostumeShopType> GetStoreList(ShoppingMallGradeType grade) {
    if (grade == ShoppingMallGradeType::None) return {};
    // The order matters, as GetBenefitLanguageKeys walks this list backwards to name Luxury first.
    return {CostumeShopType::Normal, CostumeShopType::Department, CostumeShopType::Luxury};
}

TableRow<ShoppingMallGradeScheduleCSVData> GetScheduleTableData(int64_t scheduleIndex) {
    return CSVDataManager::SHOPPINGMALLGRADE_SCHEDULE.First(
        [=](const ShoppingMallGradeScheduleCSVData& row) { return row.Index == scheduleIndex; });
}

// Group and grade must both match, so a grade without rows in the group gives an empty list.
std::vector<TableRow<ShoppingMallGradeConditionCSVData>> GetConditionList(int64_t conditionGroupId,
                                                                          ShoppingMallGradeType curGrade) {
    return CSVDataManager::SHOPPINGMALLGRADE_CONDITION.Where([=](const ShoppingMallGradeConditionCSVData& row) {
        return row.GroupId == conditionGroupId && row.ShoppingMallGradeType == curGrade;
    });
}

std::vector<TableRow<ShoppingMallGradeBenefitCSVData>> GetBenefitList(int64_t benefitGroupId,
                                                                      ShoppingMallGradeType gradeType) {
    return CSVDataManager::SHOPPINGMALLGRADE_BENEFIT.Where([=](const ShoppingMallGradeBenefitCSVData& row) {
        return row.GroupId == benefitGroupId && row.ShoppingMallGradeType == gradeType;
    });
}

// The benefits from the table come first, then one key for each open shop. A grade with two
// benefit rows thus gives five keys, the last three for Luxury, Department and Normal.
std::vector<std::string> GetBenefitLanguageKeys(int64_t benefitGroupId, ShoppingMallGradeType gradeType) {
    std::vector<std::string> keys;
    for (const auto& benefit : GetBenefitList(benefitGroupId, gradeType)) keys.push_back(benefit->LanguageKey);
    std::vector<CostumeShopType> shops = GetStoreList(gradeType);
    for (auto shop = shops.rbegin(); shop != shops.rend(); ++shop) // the finest first
        keys.push_back("ShoppingMallGrade_Store_Able" + std::to_string(static_cast<int>(*shop)));
    return keys;
}

TableRow<ShoppingMallGradeSaveCSVData> GetSaveTableData(CostumeShopType costumeGradeType, ObtainType obtainType,
                                                        int64_t obtainId) {
    return CSVDataManager::SHOPPINGMALLGRADE_SAVE.First([=](const ShoppingMallGradeSaveCSVData& row) {
        return row.CostumeGradeType == costumeGradeType && row.ObtainType == obtainType && row.ObtainId == obtainId;
    });
}

// Takes the first row of the shop that gives points, whatever their id. GetSavePointType looks
// further and checks which kind of point it is.
TableRow<ShoppingMallGradeSaveCSVData> GetSaveTableData(CostumeShopType costumeGradeType) {
    return CSVDataManager::SHOPPINGMALLGRADE_SAVE.First([=](const ShoppingMallGradeSaveCSVData& row) {
        return row.CostumeGradeType == costumeGradeType && row.ObtainType == ObtainType::Monetary_Point;
    });
}

// Goes through the shop's rows for points until one gives ShoppingPoint. A row with another kind
// of point is passed over, but one whose id leads to no point data ends the search with None.
SavePointType GetSavePointType(CostumeShopType costumeGradeType) {
    for (TableRow<ShoppingMallGradeSaveCSVData> save : CSVDataManager::SHOPPINGMALLGRADE_SAVE) {
        if (save->CostumeGradeType != costumeGradeType || save->ObtainType != ObtainType::Monetary_Point) continue;
        auto point =
            ObtainTableUtility::GetObtainItemTableData(save->ObtainType, save->ObtainId).As<MonetaryPointCSVData>();
        if (!point) return SavePointType::None;
        if (point->PointType == MonetaryPointType::ShoppingPoint) return SavePointType::ShoppingMallPoint;
    }
    return SavePointType::None;
}

float GetBenefitItemSaveRate(int64_t benefitGroupId, ShoppingMallGradeType gradeType, ObtainType obtainType,
                             int64_t obtainId) {
    auto benefit = CSVDataManager::SHOPPINGMALLGRADE_BENEFIT.First([=](const ShoppingMallGradeBenefitCSVData& row) {
        return row.GroupId == benefitGroupId && row.ShoppingMallGradeType == gradeType &&
               row.ObtainType == obtainType && row.ObtainId == obtainId;
    });
    // Qty is a percentage, so 15 becomes 0.15. No matching row, or a quantity below 1, gives a
    // rate of 0.
    if (!benefit || benefit->Qty < 1) return 0;
    return static_cast<float>((Decimal(benefit->Qty) / 100).ToDouble());
}

// Newer servers may have higher ones.
static int KnownGrade(ShoppingMallGradeType grade) {
    // A grade above RoyalBlack is treated as RoyalBlack, so that the text and the sprite are still
    // those of a known grade.
    return static_cast<int>(std::clamp(grade, ShoppingMallGradeType::None, ShoppingMallGradeType::RoyalBlack));
}

std::string GetGradeLanguage(ShoppingMallGradeType gradeType, bool kr) {
    // A grade with the number 2 gives shopping_grade2_kr or shopping_grade2_eng.
    const std::string key = "shopping_grade" + std::to_string(KnownGrade(gradeType)) + (kr ? "_kr" : "_eng");
    return LanguageUtility::GetDescription(key);
}

Shared<Sprite> SelectShoppingMallGradeSprite(const std::vector<Shared<Sprite>>& sprites,
                                             ShoppingMallGradeType shoppingMallGrade) {
    // The sprites begin with the grade after None, so grade 1 takes sprite 0. None would give -1
    // and is raised to 0, which shows the same sprite. A list that is too short gives null instead
    // of reading past its end.
    const size_t index = std::max(KnownGrade(shoppingMallGrade) - 1, 0);
    return index < sprites.size() ? sprites[index] : nullptr;
}

} // namespace ShoppingMallGradeUtility
