#pragma once

#include "client/data/tables/BroadcastTables.h"
#include "engine/core/OrderedMap.h"
#include "protocol/Sponsorship.h"

// The room of the sponsorship where the player is, with what is left there to win.
struct SponsorChanceInGameData {
    SponsorChanceInGameData(bool isPlayer, int supportCount, const Messages::SponsorChanceDetail& detail);

    int64_t TableIndex = 0;
    SponsorChanceCSVData TableData; // without a name or rewards when there is no such row
    bool IsPlayer = false;          // he has a seat; otherwise he looks on
    int SupportCount = 0;           // of his
    int UserCount = 0, ObserverCount = 0;

    // Once it has ended
    SharedDefine_SponsorChance::SponsorChanceCloseReason CloseReason{};
    int SpecialRewardUserCount = 0; // who have won the special reward

    int64_t GetRewardTotalCount() const;
    int GetRewardCount(int64_t rewardId) const;
    void SetRewardCount(int64_t rewardId, int count); // only of what it gives away
    void SetCount(int userCount, int observerCount);

private:
    OrderedMap<int64_t, int> _rewardDic; // what is left of each
};
