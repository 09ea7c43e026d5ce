/*
 * Shows an attendance event as a calendar and the other kinds as a list.
 */
#include "client/events/missions/MissionDetailUI.h"

#include "client/events/EventUtility.h"
#include "client/events/missions/AttendanceCalendarUI.h"

DESCRIBE(MissionDetailUI, _missionScrollController, _attendanceCalendar)

void MissionDetailUI::RefreshDetailUI() {
    const bool isCalendar = EventUtility::GetEventGroupType(CurrentEventIndex()) == EventGroupType::Attendance;
    // Exactly one of the two is active, so switching events leaves nothing of the other in view.
    _attendanceCalendar->GetObject().SetActive(isCalendar);
    _missionScrollController->GetObject().SetActive(!isCalendar);
    if (isCalendar)
        _attendanceCalendar->LoadData(CurrentEventIndex());
    else
        _missionScrollController->LoadData(CurrentEventIndex());
}
