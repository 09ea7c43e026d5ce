#pragma once

#include "client/events/EventDetailUIBase.h"

class MissionChallengeAttendanceScrollController;

// Rewards for coming back day after day, each larger than the one before.
class MissionDetailUI_ChallengeAttendance : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_ChallengeAttendance, EventDetailUIBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventChallengeAttendanceReward)
public:
    MissionDetailUI_ChallengeAttendance() : EventDetailUIBase({EventGroupType::ChallengeAttendance}) {}

protected:
    void OpenDetailUI() override;
    void RefreshDetailUI() override;

private:
    Ref<MissionChallengeAttendanceScrollController> _scrollController;
};
