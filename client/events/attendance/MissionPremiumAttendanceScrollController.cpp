/*
 * Builds the list of premium days from the server's states, the day table, the day reached and
 * whether the pass is bought. StateOf settles each of a day's two rewards before the cells see
 * them, so these need not know about the pass or the date.
 */
#include "client/events/attendance/MissionPremiumAttendanceScrollController.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/EventNetData.h"
#include "client/events/attendance/AttendanceStart.h"
#include "client/net/NetDataManager.h"

DESCRIBE(MissionPremiumAttendanceScrollController)

static EventItemState StateOf(EventItemState told, bool isOpen, bool hasReward) {
    // Checked first, so a day still ahead reads as not cleared even for a reward it doesn't have.
    if (!isOpen) return EventItemState::NotCleared;
    return hasReward ? told : EventItemState::RewardReceived;
}

void MissionPremiumAttendanceScrollController::LoadData(int eventIndex, bool scrollPositionReset) {
    const EventPremiumAttendanceNetData& attendance = NetDataManager::EventData().PremiumAttendance;
    const auto items = attendance.GetEventMissionList(eventIndex);
    const int today = attendance.GetDay(eventIndex);
    _tableData.clear();
    for (int i = 0; i < std::ssize(items); ++i) {
        const auto row = CSVDataManager::EVENT_PREMIUMATTENDANCE_MISSION.Find(items[i].AttendanceIndex);
        if (!row) continue;
        // With today at 3, days 1 to 3 have come and day 4 has not.
        const bool hasCome = row->Day <= today;
        _tableData.push_back({.EventIndex = eventIndex,
                              .MissionIndex = items[i].AttendanceIndex,
                              .RewardDay = row->Day,
                              .FreeMissionState = StateOf(items[i].FreeState, hasCome, row->UseFreeReward),
                              .PaidMissionState = StateOf(items[i].PaidState, hasCome && attendance.GetBuy(eventIndex),
                                                          row->UsePaidReward),
                              .IsFirst = i == 0,
                              .IsLast = i == std::ssize(items) - 1,
                              .IsToday = row->Day == today});
    }
    UpdateContents();
    auto hasReward = [](const PremiumAttendanceDay& day) {
        return day.FreeMissionState == EventItemState::Cleared || day.PaidMissionState == EventItemState::Cleared;
    };
    // Only the free reward tells whether a day is ahead: without the pass, the paid one is not
    // cleared even on days that have come, and the list would open at its beginning.
    auto isAhead = [](const PremiumAttendanceDay& day) { return day.FreeMissionState == EventItemState::NotCleared; };
    if (scrollPositionReset)
        SortingCellAtIndex(SortingCellType::Start, AttendanceStart(_tableData, hasReward, isAhead));
}
