/*
 * Fills a mission tab with one set of missions, the daily one or the season's, chosen by the tab's
 * type. SetData draws title, time and list when the tab opens; RefreshScroll redraws only progress
 * and list, and also runs after a reward was taken. Missions joins the state held in the net data
 * with the mission table, building the rows afresh each time.
 */
#include "client/events/seasonpass/SeasonPassMissionTab.h"

#include "client/events/missions/EventMissionUtility.h"
#include "client/events/seasonpass/SeasonMissionScrollController.h"
#include "client/events/seasonpass/SeasonPassUtility.h"
#include "client/net/NetDataManager.h"

DESCRIBE(SeasonPassMissionTab, _seasonMissionScrollController)

static const SeasonPassNetData& Store() { return NetDataManager::SeasonPassNetData(); }

void SeasonPassMissionTab::SetData() {
    const int set = IsDaily() ? Store().CurrentDaliyMissionIndex : Store().CurrentSeasonMissionIndex;
    // Without a table row for the set the list is emptied, and title, time and progress stay as
    // they were.
    if (!SeasonPassUtility::GetSeasonPassData(set)) return _seasonMissionScrollController->EmptyMission();
    ShowTitle(IsDaily() ? "seasonpass_mission_daily_title" : "seasonpass_mission_season_title");
    ShowRemainTime("seasonpass_mission_time");
    RefreshScroll();
}

void SeasonPassMissionTab::RefreshScroll() {
    // Stands here and not in SetData, so that the level and the bar follow each refresh of the
    // list too.
    ShowProgress();
    _seasonMissionScrollController->LoadData(Missions());
}

// One that the table doesn't know is left out.
std::vector<SeasonMissionScrollItemData> SeasonPassMissionTab::Missions() const {
    const int set = IsDaily() ? Store().CurrentDaliyMissionIndex : Store().CurrentSeasonMissionIndex;
    std::vector<SeasonMissionScrollItemData> rows;
    for (const Messages::SeasonPassMissionItem& item :
         (IsDaily() ? Store().DaliyMission : Store().SeasonMission).Sorted(set)) {
        const TableRow<SeasonPassMissionCSVData> row =
            IsDaily() ? SeasonPassUtility::GetSeasonPassDaliyMissionData(item.Index)
                      : SeasonPassUtility::GetSeasonPassSeasonMissionData(item.Index);
        // The title and the counts are read through the row, so it must exist before they are.
        if (row)
            rows.push_back({.SeasonInadex = set,
                            .MissionIndex = item.Index,
                            .MissionTitle = EventMissionUtility::GetLanguage_Description(
                                row->MissionType, row->_languageCode, row->LanguageValueArray),
                            .CurrentCount = item.Value,
                            .MissionCount = row->Count,
                            .MissionState = item.State,
                            .MissionType = IsDaily() ? EventCycleType::Daily : EventCycleType::NoCycle,
                            .SeasonPassPoint = row->SeasonPassPoint});
    }
    return rows;
}
