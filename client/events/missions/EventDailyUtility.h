#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"

// The missions of events with some for each day.
namespace EventDailyUtility {

std::vector<int> GetDailyDayList(int eventIndex); // in the order in which the table names them
TableRow<EventDailyMissionCSVData> GetEventDailyAllClearInfo(int eventIndex); // for having done all of them; or none
bool IsOpenDay(int day);
bool HasReward(int eventIndex, int day); // one waits, on a day that is open

} // namespace EventDailyUtility
