/*
 * Holds what the servers last said about the purchase limits of two stores: the normal one goes
 * with a fam level, the season one with a relay group and an end time.
 */
#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Purchase.h"

// What the fam's stores have left.
struct FamStoreProductNetData {
    struct FamStore_NormalNetData {
        int TargetFamLevel = 0;
        std::vector<Messages::StoreFamLimitInfo> StoreLimitInfos;
    };
    struct FamStore_SeasonNetData {
        std::vector<Messages::StoreFamLimitInfo> StoreLimitInfos;
        std::vector<int> RelayList;
        int CurRelayGroupId = 0;
        DateTime EndTime;
    };
    FamStore_NormalNetData NormalStore;
    FamStore_SeasonNetData SeasonStore;

    void Clear() {
        NormalStore.TargetFamLevel = 0;
        SeasonStore = {};
    }
};
