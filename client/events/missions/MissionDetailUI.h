#pragma once

#include "client/events/EventDetailUIBase.h"

class AttendanceCalendarUI;
class MissionScrollController;

// Missions, also those of a fam, or a calendar of the days on which the player was there.
class MissionDetailUI : public EventDetailUIBase {
    COMPONENT(MissionDetailUI, EventDetailUIBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventAttendanceReward, EVENT_MINOR::ReceiveEventMissionReward,
                    EVENT_MINOR::ReceiveEventFamMissionReward)
public:
    MissionDetailUI()
        : EventDetailUIBase({EventGroupType::Attendance, EventGroupType::Mission, EventGroupType::FamMission}) {}

protected:
    void RefreshDetailUI() override;

private:
    Ref<MissionScrollController> _missionScrollController;
    Ref<AttendanceCalendarUI> _attendanceCalendar;
};
