#pragma once

#include "client/rhythm/hud/MissionCountUI.h"
#include "client/rooms/GameRoomNetData.h"

// What all dancers of a party have to reach together. It counts down during the song.
class PartyMissionUI : public MissionCountUI<MissionConditionType> {
    COMPONENT(PartyMissionUI, MissionCountUI<MissionConditionType>)
public:
    void SetDefaultMission(const PartyMission& mission);
    int64_t GetCurrentValue(MissionConditionType missionType) const; // 0 for a task that there isn't
};
