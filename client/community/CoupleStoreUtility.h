#pragma once

#include "client/data/tables/CoupleTables.h"
#include "engine/core/Asset.h"

class Sprite;

// The rules of the couple store.
namespace CoupleStoreUtility {

TableRow<Couple_CostumeCSVData> GetCoupleCostumeTableData(int64_t coupleCostumeIndex);
int64_t GetEquipCoupleRingIndex(const std::vector<int64_t>& equips); // the plain ring when none is worn
Shared<Sprite> GetCoupleCostumeThumb(const Couple_CostumeCSVData& costume);
Shared<Sprite> GetCoupleRingIconSprite(int64_t index); // a small one, for beside a name; may be none
void ClearCoupleCostumeBundle();                       // releases the packages
// Whether a sale runs; with `newSalePass` one for new things alone doesn't count.
bool CheckSaleEvent_Store(bool newSalePass);

} // namespace CoupleStoreUtility
