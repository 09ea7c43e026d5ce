#pragma once

#include "client/ui/lists/TableViewController.h"

// A thing to be had for points.
struct EventExchangeMissionScrollItemData {
    int EventIndex = 0, MissionIndex = 0;
    int LimitCount = 0; // that are left
    EventItemState MissionState{};
};

class MissionScrollController_Exchange : public TableViewController<EventExchangeMissionScrollItemData> {
    COMPONENT(MissionScrollController_Exchange, TableViewController<EventExchangeMissionScrollItemData>)
public:
    void LoadData(int eventIndex); // what can be had now comes first

private:
    int _eventIndex = 0;
};
