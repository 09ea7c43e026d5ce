/*
 * Serves the achievement group alone with a list of missions, and overrides opening as well as
 * refreshing, since the header changes on opening only.
 */
#pragma once

#include "client/events/EventDetailUIBase.h"

class MissionScrollController;

// What the player has done ever since he plays.
class MissionDetailUI_Achievement : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_Achievement, EventDetailUIBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventAchievementMissionReward)
public:
    MissionDetailUI_Achievement() : EventDetailUIBase({EventGroupType::AchievementMission}) {}

protected:
    void OpenDetailUI() override;
    void RefreshDetailUI() override;

private:
    Ref<MissionScrollController> _missionScrollController;
};
