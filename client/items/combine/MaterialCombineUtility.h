#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"

// How materials for training become better ones.
namespace MaterialCombineUtility {

TableRow<MaterialCombineCSVData> GetMaterailCombineData(int64_t materialIndex); // none for the best of its kind
int GetMaxCount(const MaterialCombineCSVData& recipe, int64_t ownedQty);        // that can be made at once
int GetMaxCount(int neededForOne, int64_t ownedQty);

} // namespace MaterialCombineUtility
