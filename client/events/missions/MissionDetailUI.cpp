#include "client/events/missions/MissionDetailUI.h"

#include "client/events/missions/MissionScrollController.h"

DESCRIBE(MissionDetailUI, _missionScrollController)

void MissionDetailUI::RefreshDetailUI() { _missionScrollController->LoadData(CurrentEventIndex()); }
