/*
 * Finds the recipe that uses up a material, and how many results a stock allows.
 */
#include "client/items/combine/MaterialCombineUtility.h"

#include "client/data/CSVDataManager.h"
#include "protocol/Limits.h"

TableRow<MaterialCombineCSVData> MaterialCombineUtility::GetMaterailCombineData(int64_t materialIndex) {
    return CSVDataManager::MATERIALCOMBINE.First(
        [=](const MaterialCombineCSVData& row) { return row.Piece_ObtainId == materialIndex; });
}

int MaterialCombineUtility::GetMaxCount(const MaterialCombineCSVData& recipe, int64_t ownedQty) {
    return GetMaxCount(recipe.Piece_Composite_Num, ownedQty);
}

int MaterialCombineUtility::GetMaxCount(int neededForOne, int64_t ownedQty) {
    // Keeps the division below from dividing by zero.
    if (neededForOne < 1) return 0;
    // 17 owned at 5 each make 3. Clamping before the cast keeps large stocks within int.
    return static_cast<int>(std::clamp<int64_t>(ownedQty / neededForOne, 0, Limits::ItemsAtOnce));
}
