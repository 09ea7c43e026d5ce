#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/SeasonPassTables.h"

enum class SeasonPassTab : int;

// The tables of the season pass. Lists have the order of their files, and a row that isn't there is none.
namespace SeasonPassUtility {

TableRow<SeasonPassCSVData> GetSeasonPassData(int64_t seasonPassIndex);
std::vector<TableRow<SeasonPassRewardCSVData>> GetSeasonPassRewardList(int64_t seasonPassIndex,
                                                                       SeasonPassRewardType slotType);
int GetSeasonRewardCount(int64_t seasonIndex); // levels with a reward
TableRow<SeasonPassMissionCSVData> GetSeasonPassDaliyMissionData(int64_t missionIndex);
TableRow<SeasonPassMissionCSVData> GetSeasonPassSeasonMissionData(int64_t missionIndex);
std::vector<TableRow<SeasonPassTicketProductCSVData>> GetSeasonPassBuyRewardList(int64_t seasonIndex);

bool IsNotice(SeasonPassTab tab); // a reward is waiting there
bool IsNotice();                  // on any tab

} // namespace SeasonPassUtility
