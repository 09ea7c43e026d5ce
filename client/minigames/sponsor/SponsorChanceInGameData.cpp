/*
 * Keeps the numbers of the room the player is in: the people there and how many of each reward are
 * left. They start from the server's details, and the setters then take newer ones as whole
 * values, not as differences.
 */
#include "client/minigames/sponsor/SponsorChanceInGameData.h"

#include "client/minigames/sponsor/SponsorChanceUtility.h"

SponsorChanceInGameData::SponsorChanceInGameData(bool isPlayer, int supportCount,
                                                 const Messages::SponsorChanceDetail& detail)
    : TableIndex(detail.Id),
      IsPlayer(isPlayer),
      SupportCount(supportCount),
      UserCount(detail.UserCount),
      ObserverCount(detail.ObserverCount) {
    if (auto row = SponsorChanceUtility::GetSponsorChanceTableData(detail.Id)) TableData = *row;
    // If an id comes twice, the later count stands.
    for (const Messages::SponsorChanceItemDetail& reward : detail.Items) _rewardDic[reward.Id] = reward.Count;
}

int64_t SponsorChanceInGameData::GetRewardTotalCount() const {
    int64_t total = 0;
    for (const auto& [id, count] : _rewardDic) total += count;
    return total;
}

int SponsorChanceInGameData::GetRewardCount(int64_t rewardId) const {
    const int* count = _rewardDic.Find(rewardId);
    return count ? *count : 0;
}

void SponsorChanceInGameData::SetRewardCount(int64_t rewardId, int count) {
    // Find doesn't insert, so an id that the room didn't begin with adds no entry and can't raise
    // the total.
    if (int* left = _rewardDic.Find(rewardId)) *left = count;
}

void SponsorChanceInGameData::SetCount(int userCount, int observerCount) {
    UserCount = userCount;
    ObserverCount = observerCount;
}
