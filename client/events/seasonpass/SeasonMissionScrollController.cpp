/*
 * Shows either the mission list or the group for an empty one, and starts each new list from the
 * top.
 */
#include "client/events/seasonpass/SeasonMissionScrollController.h"

DESCRIBE(SeasonMissionScrollController, _emptyGroup, _infoGroup)

void SeasonMissionScrollController::LoadData(std::vector<SeasonMissionScrollItemData> missions) {
    _emptyGroup->SetActive(missions.empty());
    _infoGroup->SetActive(!missions.empty());
    ResetScrollPosition();
    Base::LoadData(std::move(missions));
}
