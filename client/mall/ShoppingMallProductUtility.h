#pragma once

#include "client/data/tables/CostumeTables.h"

// Which costumes have a badge, and which are on sale. A sale is for one shop, and in it for the costumes with a badge
// or, without one, for those of a slot.
namespace ShoppingMallProductUtility {

using ShoppingMallUtility::BadgeType;
using ShoppingMallUtility::EventCostumeSaleTargetType;
using ShoppingMallUtility::EventSaleType;

BadgeType GetCostumeBadge(int64_t costumeIndex); // the first one that it has

EventCostumeSaleTargetType ConvertToSaleTargetType(CostumeSlotType costumeSlotType, BadgeType badgeType);
TableRow<CostumeStoreSaleCSVData> GetSaleInfo_Costume(const CostumeCSVData& costumeTableData); // may be none
EventSaleType GetSaleType_Costume(const CostumeCSVData& costumeTableData);
int GetSaleValue(const CostumeCSVData& costumeTableData); // in percent
bool CheckSaleEvent_Costume(const CostumeCSVData& costumeTableData);
std::vector<TableRow<CostumeStoreSaleCSVData>> GetCostumeSaleListFromCostumeGrade(CostumeShopType costumeGradeType);

// Whether a sale runs; with `newSalePass` one for new costumes alone doesn't count.
bool CheckSaleEvent_Store(bool newSalePass);
bool CheckSaleEvent_Store(CostumeShopType costumeGradeType);
bool CheckSaleEvent_Target(EventCostumeSaleTargetType target);
bool CheckSaleEvent_Target(CostumeShopType costumeGradeType, EventCostumeSaleTargetType target);

} // namespace ShoppingMallProductUtility
