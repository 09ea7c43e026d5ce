#pragma once

#include "engine/core/Asset.h"

struct Couple_CostumeCSVData;
class Sprite;

// The rules of the couple store.
namespace CoupleStoreUtility {

Shared<Sprite> GetCoupleCostumeThumb(const Couple_CostumeCSVData& costume);
void ClearCoupleCostumeBundle(); // releases the packages
// Whether a sale runs; with `newSalePass` one for new things alone doesn't count.
bool CheckSaleEvent_Store(bool newSalePass);

} // namespace CoupleStoreUtility
