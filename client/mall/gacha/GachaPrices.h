#pragma once

#include "client/data/tables/GachaTables.h"
#include "protocol/SalePrice.h"

// What draws cost. The game and its servers reckon alike, each with rows of its own.
namespace CostumeGachaUtility {

enum class CostumeGachaBuyType : uint8_t { None, Buy1, Buy2 }; // one draw, or five of them
DESCRIBED_ENUM(CostumeGachaBuyType)

constexpr int GACHA_BUY_2_COUNT = 5;
constexpr int CARNIVAL_SALE_PER = 20;

constexpr int DrawsOf(CostumeGachaBuyType buyType) {
    return buyType == CostumeGachaBuyType::Buy2 ? GACHA_BUY_2_COUNT : 1;
}

// The discount of a carnival is that of the whole price, also of five draws.
inline int64_t PriceOf(const CostumeGachaMasterCSVData& machine, CostumeGachaBuyType buyType, bool isCarnival) {
    return WithoutDiscount(int64_t{machine.Price} * DrawsOf(buyType), isCarnival ? CARNIVAL_SALE_PER : 0);
}

} // namespace CostumeGachaUtility

namespace PresentGachaUtility {

constexpr int GACHA_BUY_PRICE = 1000; // in points, for a draw from the box of presents

} // namespace PresentGachaUtility
