/*
 * Shows the achievement missions of the current event as one list, with the header's remaining
 * time hidden on opening but not touched by a refresh.
 */
#include "client/events/missions/MissionDetailUI_Achievement.h"

#include "client/events/EventHeaderUI.h"
#include "client/events/missions/MissionScrollController.h"

DESCRIBE(MissionDetailUI_Achievement, _missionScrollController)

void MissionDetailUI_Achievement::OpenDetailUI() {
    Header().HideRemainTime(); // it has no end
    RefreshDetailUI();
}

void MissionDetailUI_Achievement::RefreshDetailUI() { _missionScrollController->LoadData(CurrentEventIndex()); }
