#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Purchase.h"

// What the shops have left.
struct StoreProductNetData {
    struct LimitInfo {
        int RemainBuyCount = 0, RemainTotalBuyCount = 0;
    };
    std::vector<Messages::StoreConditionInfo> ConditionInfoList;
    std::vector<Messages::StoreAdInfo> AdInfoList;
    OrderedMap<int, LimitInfo> ItemLimitInfoList, EventLimitInfoList, StarCoinLimitInfoList;
    std::vector<Messages::StoreRubyInfo> RubyInfoList;
    std::vector<Messages::StoreGoldInfo> GoldInfoList;
    std::vector<Messages::StorePackageRecommendBannerInfo> RecommendBannerInfoList;
    std::vector<Messages::StoreDailyPackageInfo> DailyPackageInfoList;
    OrderedMap<int, int> RelayPackageInfoDic; // the step that was reached

    void Clear() { *this = {.ConditionInfoList = std::move(ConditionInfoList)}; }
};
