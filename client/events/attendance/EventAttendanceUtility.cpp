/*
 * Finds rows of the attendance tables by key: the premium event itself by event index, but single
 * days of either kind by attendance index. The two kinds of index must not be mixed up.
 */
#include "client/events/attendance/EventAttendanceUtility.h"

#include "client/data/CSVDataManager.h"

TableRow<EventChallengeAttendanceMissionCSVData> EventAttendanceUtility::GetChallengeEventInfo(int attendanceIndex) {
    return CSVDataManager::EVENT_CHALLENGEATTENDANCE_MISSION.Find(attendanceIndex);
}
TableRow<EventPremiumAttendanceCSVData> EventAttendanceUtility::GetPremiumEventInfo(int eventIndex) {
    return CSVDataManager::EVENT_PREMIUMATTENDANCE.Find(eventIndex);
}
TableRow<EventPremiumAttendanceMissionCSVData> EventAttendanceUtility::GetPremiumEventMissionInfo(int attendanceIndex) {
    return CSVDataManager::EVENT_PREMIUMATTENDANCE_MISSION.Find(attendanceIndex);
}
