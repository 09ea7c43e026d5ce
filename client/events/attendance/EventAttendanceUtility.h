#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"

// The tables of the attendance events; what they don't have is none.
namespace EventAttendanceUtility {

TableRow<EventChallengeAttendanceMissionCSVData> GetChallengeEventInfo(int attendanceIndex);
TableRow<EventPremiumAttendanceCSVData> GetPremiumEventInfo(int eventIndex);
TableRow<EventPremiumAttendanceMissionCSVData> GetPremiumEventMissionInfo(int attendanceIndex);

} // namespace EventAttendanceUtility
