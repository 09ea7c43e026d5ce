#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"

// What lies in boxes.
namespace EventBoxUtility {

// The rewards of a box that an avatar of this gender can get, in the order of their table.
std::vector<TableRow<ItemEventBoxRewardCSVData>>
GetItemEventBoxRewardGroup(const ItemEventBoxCSVData& eventBoxTableData, GenderType gender,
                           ItemEventBoxRewardType rewardType);

} // namespace EventBoxUtility
