/*
 * Finds a puzzle item's row in the item table by its Index, and asks the player's inventory how
 * many of that item it holds.
 */
#include "client/minigames/showpuzzle/ShowPuzzleItemUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/items/InventoryUtility.h"

TableRow<ItemShowPuzzleFunctionalCSVData> ShowPuzzleItemUtility::GetShowPuzzleItemInfo(int64_t itemId) {
    return CSVDataManager::ITEM_SHOWPUZZLE_FUNCTIONAL.First([=](const auto& row) { return row.Index == itemId; });
}

int64_t ShowPuzzleItemUtility::GetOwnedCount(int64_t itemId) {
    return InventoryUtility::MyInventory().GetItemTotalQty(ObtainType::Item_ShowPuzzle_Functional, itemId);
}
