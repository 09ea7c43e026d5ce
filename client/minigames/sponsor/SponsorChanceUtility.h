#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/BroadcastTables.h"

// What the tables say of the sponsorships. Each gives away one special reward and some normal ones, its reward group.
namespace SponsorChanceUtility {

using RewardRow = TableRow<SponsorChance_RewardCSVData>;

TableRow<SponsorChanceCSVData> GetSponsorChanceTableData(int64_t tableIndex); // or none
std::vector<RewardRow> GetSponsorChanceRewardGroup(int64_t rewardGroupId);
std::vector<RewardRow> GetNormalRewardList(int64_t rewardGroupId);
RewardRow GetSpecialReward(int64_t rewardGroupId);          // or none
RewardRow GetReward(int64_t rewardGroupId, int64_t itemId); // or none
int64_t GetRewardTotalCount(int64_t rewardGroupId);         // how many a sponsorship begins with

std::vector<std::string> GetMotionSpeech(std::string_view motionName); // what somebody may say with that clip

} // namespace SponsorChanceUtility
