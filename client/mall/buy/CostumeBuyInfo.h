#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/ShoppingMallTables.h"

// A line of a purchase in the costume mall.
struct CostumeBuyInfo {
    int64_t index = 0;
    TableRow<CostumeCSVData> tableData;
    ShoppingMallUtility::PeriodType periodType{};
    bool useSale = false; // the price that the player has seen was a sale's
};
