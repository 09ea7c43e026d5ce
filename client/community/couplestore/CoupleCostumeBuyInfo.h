#pragma once

#include "client/data/tables/CoupleTables.h"

// A line of a purchase in the couple store.
struct CoupleCostumeBuyInfo {
    int64_t Index = 0;
    TableRow<Couple_CostumeCSVData> TableData;
    ShoppingMallUtility::PeriodType PeriodType{};
    bool UseSale = false; // the price that the player has seen was a sale's
};
