/*
 * Builds an entry of the list from the server's message and moves its state on with the server's
 * clock, not the device's.
 */
#include "client/minigames/sponsor/SponsorInfoData.h"

#include "client/minigames/sponsor/SponsorChanceUtility.h"
#include "client/net/NetDataManager.h"

using enum SharedDefine_SponsorChance::SponsorChanceState;

// An Ended from the server stands even if the end time is still ahead; otherwise the state is
// worked out for the present moment.
SponsorInfoData::SponsorInfoData(const Messages::SponsorChance& netData)
    : TableIndex(netData.Id),
      TableData(SponsorChanceUtility::GetSponsorChanceTableData(netData.Id)),
      SponsorChanceState(netData.State == Ended ? Ended : netData.GetState(NetDataManager::ServerTime())),
      SponsorChanceRewardState(netData.RewardState),
      StartTime(netData.StartDateTime),
      EndTime(netData.EndDateTime),
      Host(netData.Host),
      Port(netData.Port) {}

TimeSpan SponsorInfoData::WaitTime() const { return StartTime - NetDataManager::ServerTime(); }
TimeSpan SponsorInfoData::RemainTime() const { return EndTime - NetDataManager::ServerTime(); }

void SponsorInfoData::CheckTime() {
    // Opening is checked before ending, so an entry for which both are due goes from Wait to Ended
    // in one call.
    if (SponsorChanceState == Wait && WaitTime() <= TimeSpan()) SponsorChanceState = Open;
    if (SponsorChanceState == Open && RemainTime() <= TimeSpan()) SponsorChanceState = Ended;
}
