/*
 * Declares how decorations are looked up, matched to costumes and loaded, together with the price
 * of putting one on.
 */
#pragma once

#include "client/data/tables/CostumeTables.h"
#include "engine/core/Asset.h"

class ObjectTemplate;

// The rules of costume decorations.
namespace CostumeDecoUtility {

// The currency in which the amount below is counted; the two belong together.
constexpr MonetaryType CostumeDecoEquipPriceType = MonetaryType::Den;
constexpr int CostumeDecoEquipPrice = 5000;

TableRow<ItemCostumeDecoCSVData> GetItemCostumeDecoTableData(int64_t index);
std::vector<TableRow<ItemCostumeDecoCSVData>> GetItemCostumeDecoList(const TableRow<CostumeCSVData>& costumeTableData);
Shared<ObjectTemplate> GetDecoObject(const ItemCostumeDecoCSVData& decoTableData);

} // namespace CostumeDecoUtility
