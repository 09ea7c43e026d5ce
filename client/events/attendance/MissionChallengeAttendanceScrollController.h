#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Enums.h"

struct ChallengeAttendanceDay {
    int ScrollIndex = 0; // among all days of the event
    int EventIndex = 0, MissionIndex = 0;
    int RewardDay = 0;
    EventItemState MissionState{};
    bool IsLast = false, IsToday = false;
};

// The way through the days, up and down, to a large reward at its end.
class MissionChallengeAttendanceScrollController : public TableViewController<ChallengeAttendanceDay> {
    COMPONENT(MissionChallengeAttendanceScrollController, TableViewController<ChallengeAttendanceDay>)
public:
    void LoadData(int eventIndex, bool scrollPositionReset); // with a reset it begins at the day that matters
    bool IsOpen() const { return _isOpen; }                  // anew: today's reward may show itself

protected:
    float CellWidthAtIndex(int index) override;

private:
    float _baseWidth = 107, _bigWidth = 129;
    bool _isOpen = false;
};
