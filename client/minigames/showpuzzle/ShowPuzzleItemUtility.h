#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"

// The items that help in the puzzle.
namespace ShowPuzzleItemUtility {

TableRow<ItemShowPuzzleFunctionalCSVData> GetShowPuzzleItemInfo(int64_t itemId);
int64_t GetOwnedCount(int64_t itemId);

} // namespace ShowPuzzleItemUtility
