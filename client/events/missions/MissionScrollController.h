#pragma once

#include "client/data/tables/RewardLine.h"
#include "client/ui/lists/TableViewController.h"

// A mission, or a day of attendance, as a list shows it.
struct EventMissionScrollItemData {
    int EventIndex = 0, MissionIndex = 0;
    std::string MissionTitle;
    int CurrentCount = 0, MissionCount = 0;
    EventItemState MissionState{};
    std::vector<EventRewardInfo> RewardInfoList;
};

// The missions of any event that has such, first those whose reward waits. The style `missions` brings it with its
// rows:
//
//     <Rect name="Missions" style="missions"/>
//
//     _missionScrollController->LoadData(eventIndex);
class MissionScrollController : public TableViewController<EventMissionScrollItemData> {
    COMPONENT(MissionScrollController, TableViewController<EventMissionScrollItemData>)
public:
    // The day only matters where each has missions of its own.
    void LoadData(int eventIndex, int selectDay = 0);
    static std::vector<EventMissionScrollItemData> MissionsOf(int eventIndex, int selectDay = 0);
};
