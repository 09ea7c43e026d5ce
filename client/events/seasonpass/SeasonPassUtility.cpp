/*
 * Looks up season pass rows in the tables of CSVDataManager by season or mission index, and tells
 * from NetDataManager whether a reward waits on a tab. The table functions keep no state: each
 * call searches anew and hands back a row, a list or a number. The notice functions depend on the
 * info that NetDataManager holds at that moment.
 */
#include "client/events/seasonpass/SeasonPassUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/events/seasonpass/SeasonPassNetData.h"
#include "client/net/NetDataManager.h"

using MissionRow = TableRow<SeasonPassMissionCSVData>;

TableRow<SeasonPassCSVData> SeasonPassUtility::GetSeasonPassData(int64_t seasonPassIndex) {
    return CSVDataManager::SEASONPASS.First(
        [=](const SeasonPassCSVData& row) { return row.SeasonPassIndex == seasonPassIndex; });
}

std::vector<TableRow<SeasonPassRewardCSVData>>
SeasonPassUtility::GetSeasonPassRewardList(int64_t seasonPassIndex, SeasonPassRewardType slotType) {
    return CSVDataManager::SEASONPASS_REWARD.Where([=](const SeasonPassRewardCSVData& row) {
        return row.SeasonPassIndex == seasonPassIndex && row.SlotType == slotType;
    });
}

// Counts by the master row alone, while GetSeasonPassData takes the first row of the index, master
// or not. Without a master row the count is 0.
int SeasonPassUtility::GetSeasonRewardCount(int64_t seasonIndex) {
    const auto season = CSVDataManager::SEASONPASS.First(
        [=](const SeasonPassCSVData& row) { return row.SeasonPassIndex == seasonIndex && row.IsMasterTable(); });
    return season ? season->MaxRewardCount : 0;
}

// Serves daily and season missions alike, since both tables share a row type; the caller picks the
// table.
static MissionRow Find(const CSVList<SeasonPassMissionCSVData>& table, int64_t missionIndex) {
    return table.First([=](const SeasonPassMissionCSVData& row) { return row.Index == missionIndex; });
}
MissionRow SeasonPassUtility::GetSeasonPassDaliyMissionData(int64_t missionIndex) {
    return Find(CSVDataManager::SEASONPASS_DALIYMISSION, missionIndex);
}
MissionRow SeasonPassUtility::GetSeasonPassSeasonMissionData(int64_t missionIndex) {
    return Find(CSVDataManager::SEASONPASS_SEASONMISSION, missionIndex);
}

std::vector<TableRow<SeasonPassTicketProductCSVData>>
SeasonPassUtility::GetSeasonPassBuyRewardList(int64_t seasonIndex) {
    return CSVDataManager::SEASONPASS_TICKETPRODUCT.Where(
        [=](const SeasonPassTicketProductCSVData& row) { return row.SeasonPassIndex == seasonIndex; });
}

bool SeasonPassUtility::IsNotice(SeasonPassTab tab) {
    // A tab without info has no notice.
    const Messages::SeasonPassInfo* info = NetDataManager::SeasonPassNetData().GetSeasonPassInfo(tab);
    return info && info->IsReward;
}
bool SeasonPassUtility::IsNotice() {
    using enum SeasonPassTab;
    // A new tab has to be added to this array to count here. The search stops at the first tab
    // with a reward.
    return std::ranges::any_of(std::array{Reward, DailyMission, SeasonMission},
                               [](SeasonPassTab tab) { return IsNotice(tab); });
}
