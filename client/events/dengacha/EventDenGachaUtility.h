#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"

namespace EventDenGachaUtility {

TableRow<EventDenGachaCSVData> GetDenGachaEventInfo(int eventIndex); // may be none

} // namespace EventDenGachaUtility
