/*
 * Fills the party's task counters with their targets and lets others read what they currently
 * stand at.
 */
#include "client/rooms/modes/couple/party/PartyMissionUI.h"

DESCRIBE(PartyMissionUI)

void PartyMissionUI::SetDefaultMission(const PartyMission& mission) {
    // Goes by the tasks in the list, so mission values without a task here are not shown.
    for (Mission& task : _missionInfoList) SetMissionValue(task, mission.GetMissionValue(task._missionType));
}

int64_t PartyMissionUI::GetCurrentValue(MissionConditionType missionType) const {
    auto task = std::ranges::find(_missionInfoList, missionType, &Mission::_missionType);
    return task == _missionInfoList.end() ? 0 : task->CurrentValue;
}
