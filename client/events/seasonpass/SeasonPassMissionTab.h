/*
 * Declares the tab that lists missions; it supplies the base's two hooks, and the base calls them
 * on opening and after a successful claim.
 */
#pragma once

#include "client/events/seasonpass/SeasonPassTabBase.h"

class SeasonMissionScrollController;
struct SeasonMissionScrollItemData;

// The missions of a day, or those of the season.
class SeasonPassMissionTab : public SeasonPassTabBase {
    COMPONENT(SeasonPassMissionTab, SeasonPassTabBase)
protected:
    void SetData() override;
    void RefreshScroll() override;

private:
    // Each type other than DailyMission counts as the season's missions.
    bool IsDaily() const { return _tabType == SeasonPassTab::DailyMission; }
    std::vector<SeasonMissionScrollItemData> Missions() const;

    Ref<SeasonMissionScrollController> _seasonMissionScrollController;
};
