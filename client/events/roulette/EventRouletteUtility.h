#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"

// The tables of the roulettes.
namespace EventRouletteUtility {

TableRow<EventRouletteCSVData> GetEventRouletteTable(int eventIndex); // may be none
// What is on the wheel, sector by sector.
std::vector<TableRow<EventRouletteRewardCSVData>> GetEventRouletteRewardList(int eventIndex);

} // namespace EventRouletteUtility
