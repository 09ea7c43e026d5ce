#pragma once

#include "client/mall/MallPrices.h"

// Which costumes of the mall have a badge, and which are on sale.
namespace ShoppingMallProductUtility {

using ShoppingMallUtility::BadgeType;
using ShoppingMallUtility::EventCostumeSaleTargetType;
using ShoppingMallUtility::EventSaleType;

const MallPrices& Prices(); // for the loaded tables

BadgeType GetCostumeBadge(int64_t costumeIndex); // the first one that it has

TableRow<CostumeStoreSaleCSVData> GetSaleInfo_Costume(const CostumeCSVData& costumeTableData); // may be none
EventSaleType GetSaleType_Costume(const CostumeCSVData& costumeTableData);
int GetSaleValue(const CostumeCSVData& costumeTableData); // in percent

// Whether a sale runs; with `newSalePass` one for new costumes alone doesn't count.
bool CheckSaleEvent_Store(bool newSalePass);
bool CheckSaleEvent_Store(CostumeShopType costumeGradeType);
bool CheckSaleEvent_Target(EventCostumeSaleTargetType target);
bool CheckSaleEvent_Target(CostumeShopType costumeGradeType, EventCostumeSaleTargetType target);

} // namespace ShoppingMallProductUtility
