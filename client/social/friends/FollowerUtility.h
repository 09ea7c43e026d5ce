#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/PlayerTables.h"
#include "engine/core/Asset.h"

class Sprite;

// How a player's followers show: each grade begins at a number of them, and has an icon.
namespace FollowerUtility {

TableRow<FollowerCSVData> GetFollowerTableData_FollowerCount(int64_t curFollowerCount); // none below the first grade
Shared<Sprite> GetSprite_FollowerIconFromFollowerCount(int64_t curFollowerCount);
Shared<Sprite> GetSprite_FollowerIcon(const FollowerCSVData& tableData);

} // namespace FollowerUtility
