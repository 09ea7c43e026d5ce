#pragma once

#include "client/data/tables/RewardLine.h"
#include "client/items/ObtainTableUtility.h"
#include "protocol/Models.h"

// A line of a list of rewards: what somebody gets or may get, from a table or from the servers.
struct ObtainItemInfo {
    ObtainItemInfo() = default;
    ObtainItemInfo(::ObtainType obtainType, int64_t itemId, int qty, int periodMin = 0)
        : ObtainType(obtainType), ItemId(itemId), Qty(qty), PeriodMin(periodMin) {}
    ObtainItemInfo(const Messages::GiftItemInfo& gift)
        : ObtainItemInfo(gift.ObtainType, gift.ItemId, gift.ItemQty, gift.PeriodMin) {}
    ObtainItemInfo(const EventRewardInfo& reward)
        : ObtainItemInfo(reward.RewardType, reward.RewardId, reward.RewardQty, reward.RewardPeriod) {}

    template <class Lines> static std::vector<ObtainItemInfo> ListOf(const Lines& lines) {
        return {lines.begin(), lines.end()};
    }

    ::ObtainType ObtainType{};
    int64_t ItemId = 0;
    int Qty = 0;
    int PeriodMin = 0; // below 1: for ever

    bool IsInfinity() const { return PeriodMin < 1; }
    ObtainTableUtility::ItemRow TableData() const { // none when the table has no such row
        return ObtainTableUtility::GetObtainItemTableData(ObtainType, ItemId);
    }
    friend bool operator==(const ObtainItemInfo&, const ObtainItemInfo&) = default;
};
