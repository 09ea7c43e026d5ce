#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Enums.h"

// A day with its two rewards. Before it has come, neither can be taken; a reward that it doesn't have counts as taken.
struct PremiumAttendanceDay {
    int EventIndex = 0, MissionIndex = 0;
    int RewardDay = 0;
    EventItemState FreeMissionState{}, PaidMissionState{};
    bool IsFirst = false, IsLast = false, IsToday = false;
};

class MissionPremiumAttendanceScrollController : public TableViewController<PremiumAttendanceDay> {
    COMPONENT(MissionPremiumAttendanceScrollController, TableViewController<PremiumAttendanceDay>)
public:
    void LoadData(int eventIndex, bool scrollPositionReset); // with a reset it begins at the day that matters
};
