/*
 * Looks up sponsorships, their rewards and the lines of speech in the CSV tables. A sponsorship's
 * row names a reward group, and the reward functions filter by that group, some also by grade or
 * index. Nothing is cached: a call searches the table again, which matters where it is repeated
 * often.
 */
#include "client/minigames/sponsor/SponsorChanceUtility.h"

#include "client/data/CSVDataManager.h"

using RewardRow = SponsorChanceUtility::RewardRow;
using SharedDefine_SponsorChance::SponsorChanceRewardGrade;

TableRow<SponsorChanceCSVData> SponsorChanceUtility::GetSponsorChanceTableData(int64_t tableIndex) {
    return CSVDataManager::SPONSORCHANCE.First(
        [=](const SponsorChanceCSVData& row) { return row.Index == tableIndex; });
}

std::vector<RewardRow> SponsorChanceUtility::GetSponsorChanceRewardGroup(int64_t rewardGroupId) {
    // All grades are in here, the special reward too; GetNormalRewardList leaves that one out.
    return CSVDataManager::SPONSORCHANCE_REWARD.Where(
        [=](const SponsorChance_RewardCSVData& row) { return row.RewardGroupId == rewardGroupId; });
}

std::vector<RewardRow> SponsorChanceUtility::GetNormalRewardList(int64_t rewardGroupId) {
    return CSVDataManager::SPONSORCHANCE_REWARD.Where([=](const SponsorChance_RewardCSVData& row) {
        return row.RewardGroupId == rewardGroupId && row.RewardGrade == SponsorChanceRewardGrade::Normal;
    });
}

RewardRow SponsorChanceUtility::GetSpecialReward(int64_t rewardGroupId) {
    // If a group had several special rows, the first would be taken.
    return CSVDataManager::SPONSORCHANCE_REWARD.First([=](const SponsorChance_RewardCSVData& row) {
        return row.RewardGroupId == rewardGroupId && row.RewardGrade == SponsorChanceRewardGrade::Special;
    });
}

RewardRow SponsorChanceUtility::GetReward(int64_t rewardGroupId, int64_t itemId) {
    return CSVDataManager::SPONSORCHANCE_REWARD.First([=](const SponsorChance_RewardCSVData& row) {
        // The index alone isn't enough: a reward of another group counts as not found.
        return row.RewardGroupId == rewardGroupId && row.Index == itemId;
    });
}

int64_t SponsorChanceUtility::GetRewardTotalCount(int64_t rewardGroupId) {
    int64_t total = 0;
    // Special and normal rewards count alike: rows with 1, 49 and 150 give 200. The feed measures
    // what is left in a room against this sum.
    for (const RewardRow& reward : GetSponsorChanceRewardGroup(rewardGroupId)) total += reward->RewardTotalCount;
    return total;
}

std::vector<std::string> SponsorChanceUtility::GetMotionSpeech(std::string_view motionName) {
    std::vector<std::string> lines;
    for (TableRow<SponsorChance_SpeechBubbleCSVData> row : CSVDataManager::SPONSORCHANCE_SPEECHBUBBLE)
        if (row->CharacterAnimation == motionName) lines.push_back(row->MessageDescription());
    // Empty when no row has that clip, so check before picking a line.
    return lines;
}
