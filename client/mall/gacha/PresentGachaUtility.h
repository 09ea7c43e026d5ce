#pragma once

#include "client/data/CSVTable.h"
#include "client/mall/gacha/GachaPrices.h"

// The rules of the gift box in the lobby, which the player opens with costume gacha points.
namespace PresentGachaUtility {

enum class BuyType : uint8_t { None, Buy1, Buy2 }; // one draw, or five of them

constexpr MonetaryPointType GACHA_BUY_PRICE_TYPE = MonetaryPointType::CostumeGacha_Point;
constexpr int GACHA_BUY_2_COUNT = 5;

std::vector<TableRow<PresentGachaRewardCSVData>> GetRewardList(GenderType gender);
int OwnMonetaryValue();
constexpr int GetBuyCount(BuyType buyType) { return buyType == BuyType::Buy2 ? GACHA_BUY_2_COUNT : 1; }
constexpr int GetBuyPrice(BuyType buyType) { return GACHA_BUY_PRICE * GetBuyCount(buyType); } // it has no sales
bool IsValidBuy(BuyType buyType);                                                             // he has enough points

} // namespace PresentGachaUtility
