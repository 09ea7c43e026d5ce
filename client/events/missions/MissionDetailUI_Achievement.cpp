#include "client/events/missions/MissionDetailUI_Achievement.h"

#include "client/events/missions/MissionScrollController.h"

DESCRIBE(MissionDetailUI_Achievement, _missionScrollController)

void MissionDetailUI_Achievement::RefreshDetailUI() { _missionScrollController->LoadData(CurrentEventIndex()); }
