/*
 * Loads the day list for the current event: opening resets the scroll position and lets today's
 * effect play, while a refresh does neither.
 */
#include "client/events/attendance/MissionDetailUI_ChallengeAttendance.h"

#include "client/events/attendance/MissionChallengeAttendanceScrollController.h"

DESCRIBE(MissionDetailUI_ChallengeAttendance, _scrollController)

void MissionDetailUI_ChallengeAttendance::OpenDetailUI() {
    _scrollController->LoadData(CurrentEventIndex(), /*scrollPositionReset=*/true);
}
void MissionDetailUI_ChallengeAttendance::RefreshDetailUI() {
    _scrollController->LoadData(CurrentEventIndex(), /*scrollPositionReset=*/false);
}
