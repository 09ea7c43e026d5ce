#pragma once

#include "engine/core/Asset.h"

struct Couple_CostumeCSVData;
class Sprite;

// The rules of the couple store.
namespace CoupleStoreUtility {

Shared<Sprite> GetCoupleCostumeThumb(const Couple_CostumeCSVData& costume);
Shared<Sprite> GetCoupleRingIconSprite(int64_t index); // a small one, for beside a name; may be none
void ClearCoupleCostumeBundle();                       // releases the packages
// Whether a sale runs; with `newSalePass` one for new things alone doesn't count.
bool CheckSaleEvent_Store(bool newSalePass);

} // namespace CoupleStoreUtility
