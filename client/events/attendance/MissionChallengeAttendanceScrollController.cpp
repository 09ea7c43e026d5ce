/*
 * Joins the days the server data holds for an event with their table rows and hands the result to
 * the list. On a reset it also rebuilds the cells and scrolls to the day that matters. The cells
 * ask IsOpen while they are filled, so that flag holds only during such a load.
 */
#include "client/events/attendance/MissionChallengeAttendanceScrollController.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/EventNetData.h"
#include "client/events/attendance/AttendanceStart.h"
#include "client/net/NetDataManager.h"

DESCRIBE(MissionChallengeAttendanceScrollController, _baseWidth, _bigWidth)

void MissionChallengeAttendanceScrollController::LoadData(int eventIndex, bool scrollPositionReset) {
    const EventChallengeAttendanceNetData& attendance = NetDataManager::EventData().ChallengeAttendance;
    const auto items = attendance.GetEventMissionList(eventIndex);
    _isOpen = scrollPositionReset;
    if (_isOpen) DestroyCell();
    _tableData.clear();
    // ScrollIndex and IsLast follow the server's list, so a day without a table row is left out
    // without shifting the others' places.
    for (int i = 0; i < std::ssize(items); ++i)
        if (const auto row = CSVDataManager::EVENT_CHALLENGEATTENDANCE_MISSION.Find(items[i].AttendanceIndex))
            _tableData.push_back({.ScrollIndex = i,
                                  .EventIndex = eventIndex,
                                  .MissionIndex = items[i].AttendanceIndex,
                                  .RewardDay = row->Day,
                                  .MissionState = items[i].State,
                                  .IsLast = i == std::ssize(items) - 1,
                                  .IsToday = row->Day == attendance.GetDay(eventIndex)});
    UpdateContents();
    auto isIn = [](EventItemState state) {
        return [state](const ChallengeAttendanceDay& day) { return day.MissionState == state; };
    };
    // With received, received, cleared it starts at index 2; with received, received, not cleared,
    // at index 1.
    if (_isOpen)
        SortingCellAtIndex(SortingCellType::Start, AttendanceStart(_tableData, isIn(EventItemState::Cleared),
                                                                   isIn(EventItemState::NotCleared)));
    // Cleared only after the cells are filled, or today's effect would not play; left set, later
    // refreshes would replay it.
    _isOpen = false;
}

float MissionChallengeAttendanceScrollController::CellWidthAtIndex(int index) {
    return HasItem(index) && index == std::ssize(_tableData) - 1 ? _bigWidth : _baseWidth;
}
