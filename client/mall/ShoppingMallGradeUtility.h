#pragma once

#include "client/mall/ShoppingMallUtility.h"
#include "engine/core/Asset.h"

class Sprite;

// What a player's grade in the costume mall means. The servers decide the grade itself.
namespace ShoppingMallGradeUtility {

inline constexpr ShoppingMallGradeType MaxGrade = ShoppingMallGradeType::Black; // that can be earned
inline bool IsMaxGrade(ShoppingMallGradeType gradeType) { return gradeType > ShoppingMallGradeType::Gold; }

// Any grade opens all shops; without one none is open.
bool IsValidStore(CostumeShopType storeGrade, ShoppingMallGradeType playerShoppingMallGrade);
ShoppingMallGradeType GetValidStoreMinLevel(CostumeShopType storeGrade);
std::vector<CostumeShopType> GetStoreList(ShoppingMallGradeType grade);

TableRow<ShoppingMallGradeScheduleCSVData> GetScheduleTableData(int64_t scheduleIndex);
std::vector<TableRow<ShoppingMallGradeConditionCSVData>> GetConditionList(int64_t conditionGroupId,
                                                                          ShoppingMallGradeType curGrade);
std::vector<TableRow<ShoppingMallGradeBenefitCSVData>> GetBenefitList(int64_t benefitGroupId,
                                                                      ShoppingMallGradeType gradeType);
// The texts of the same benefits, and of the shops that the grade opens.
std::vector<std::string> GetBenefitLanguageKeys(int64_t benefitGroupId, ShoppingMallGradeType gradeType);

// The points that a shop gives for its prices
TableRow<ShoppingMallGradeSaveCSVData> GetSaveTableData(CostumeShopType costumeGradeType, ObtainType obtainType,
                                                        int64_t obtainId);
TableRow<ShoppingMallGradeSaveCSVData> GetSaveTableData(CostumeShopType costumeGradeType);
ShoppingMallUtility::SavePointType GetSavePointType(CostumeShopType costumeGradeType);
// What the grade adds to them: 0.05 for 5 %.
float GetBenefitItemSaveRate(int64_t benefitGroupId, ShoppingMallGradeType gradeType, ObtainType obtainType,
                             int64_t obtainId);

std::string GetGradeLanguage(ShoppingMallGradeType gradeType, bool kr); // its name; `kr` in the player's language
// For pictures from the lowest grade on; none for a grade that has none.
Shared<Sprite> SelectShoppingMallGradeSprite(const std::vector<Shared<Sprite>>& sprites,
                                             ShoppingMallGradeType shoppingMallGrade);

} // namespace ShoppingMallGradeUtility
