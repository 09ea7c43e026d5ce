#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"

// The rows of ranking events.
namespace EventRankingUtility {

TableRow<EventRankingCSVData> GetEventRankingInfo(int eventIndex);                          // or none
std::vector<TableRow<EventRankingRewardCSVData>> GetEventRankingTableDatas(int eventIndex); // its rewards
std::vector<EventRewardInfo> GetEventRankingReadyRewardInfos(int eventIndex);               // of the best three
std::string GetMissionDescText(MissionType missionType); // what is counted; empty for what no ranking counts

} // namespace EventRankingUtility
