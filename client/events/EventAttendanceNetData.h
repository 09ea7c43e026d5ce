#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Event.h"

// The days of the attendance events that count them, in the servers' order. An event that nobody has opened yet has no
// days, and is at day 0.

class EventChallengeAttendanceNetData {
public:
    void SetData(const Messages::EventChallengeAttendance& data) { _attendance[data.EventIndex] = data; }
    int GetDay(int eventIndex) const;
    std::vector<Messages::EventChallengeAttendanceItem> GetEventMissionList(int eventIndex) const;
    void ChangeEventMissionState(int eventIndex, int missionIndex, EventItemState state);

private:
    OrderedMap<int, Messages::EventChallengeAttendance> _attendance;
};

// With two rewards a day, of which one is only for those who have bought the event's pass.
class EventPremiumAttendanceNetData {
public:
    void SetData(const Messages::EventPremiumAttendance& data) { _attendance[data.EventIndex] = data; }
    int GetDay(int eventIndex) const;
    bool GetBuy(int eventIndex) const;
    std::vector<Messages::EventPremiumAttendanceItem> GetEventMissionList(int eventIndex) const;
    void ChangeEventMissionState(int eventIndex, int missionIndex, EventPremiumType rewardType, EventItemState state);

private:
    OrderedMap<int, Messages::EventPremiumAttendance> _attendance;
};
