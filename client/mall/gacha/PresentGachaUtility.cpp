/*
 * Looks up the box's rewards for a gender and compares the player's points with the price of a
 * draw.
 */
#include "client/mall/gacha/PresentGachaUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"

std::vector<TableRow<PresentGachaRewardCSVData>> PresentGachaUtility::GetRewardList(GenderType gender) {
    return CSVDataManager::PRESENTGACHA_REWARD.Where([=](const auto& row) { return row.IsValidGender(gender); });
}

int PresentGachaUtility::OwnMonetaryValue() { return InventoryUtility::MyInventory().GetValue(GACHA_BUY_PRICE_TYPE); }

// Having exactly the price is enough.
bool PresentGachaUtility::IsValidBuy(BuyType buyType) { return OwnMonetaryValue() >= GetBuyPrice(buyType); }
