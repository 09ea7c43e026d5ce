#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/Enums.h"

struct SeasonMissionScrollItemData {
    int SeasonInadex = 0; // the set that it belongs to
    int MissionIndex = 0;
    std::string MissionTitle;
    int CurrentCount = 0, MissionCount = 0;
    EventItemState MissionState{};
    EventCycleType MissionType{}; // Daily, or NoCycle for one of the season
    int SeasonPassPoint = 0;      // the reward
};

// Missions that bring season points.
class SeasonMissionScrollController : public TableViewController<SeasonMissionScrollItemData> {
    COMPONENT(SeasonMissionScrollController, TableViewController<SeasonMissionScrollItemData>)
public:
    void LoadData(std::vector<SeasonMissionScrollItemData> missions); // from the top
    void EmptyMission() { LoadData({}); }

private:
    Ref<SceneObject> _emptyGroup;
    Ref<SceneObject> _infoGroup; // hidden while there are none
};
