#pragma once

#include "engine/core/DateTime.h"
#include "engine/core/OrderedMap.h"
#include "protocol/Purchase.h"

// What the shops have for this player: what is on sale, how much of it is left, and how far he has come with packages
// that go on for days. A product is known by its type and its row in the table of that type.
struct StoreProductNetData {
    using StoreProductType = SharedDefine_Store::StoreProductType;

    struct LimitInfo {
        int RemainBuyCount = 0, RemainTotalBuyCount = 0; // for the player, and for everybody
    };
    std::vector<Messages::StoreConditionInfo> ConditionInfoList;
    std::vector<Messages::StoreAdInfo> AdInfoList;
    OrderedMap<int, LimitInfo> ItemLimitInfoList, EventLimitInfoList, StarCoinLimitInfoList;
    std::vector<Messages::StoreRubyInfo> RubyInfoList;
    std::vector<Messages::StoreGoldInfo> GoldInfoList;
    std::vector<Messages::StorePackageRecommendBannerInfo> RecommendBannerInfoList;
    std::vector<Messages::StoreDailyPackageInfo> DailyPackageInfoList;
    OrderedMap<int, int> RelayPackageInfoDic; // the step that was reached
    DateTime ToldOn;                          // the servers' day: sales begin with one

    void SetDataInfoList(const Messages::EnterProductStoreRes& data); // in place of everything
    void Clear() { *this = {.ConditionInfoList = std::move(ConditionInfoList)}; }

    // Of each type that is in the list all limits are replaced.
    void UpdateLimitInfoList(const std::vector<Messages::StoreLimitInfo>& limitInfoList);
    void UpdateLimitInfo(const Messages::StoreLimitInfo& limitInfo);
    void UpdateAdInfo(const Messages::StoreAdInfo& adInfo);
    void UpdateDailyInfo(const Messages::StoreDailyPackageInfo& dailyInfo);
    void UpdateRelayInfo(const Messages::StoreRelayPackageInfo& relayInfo);
    void UpdateRubyStoreProductFirstBonus(int tableIndex, bool isFirst);
    void UpdateGoldStoreProductFirstBonus(int tableIndex, bool isFirst);

    // Each gives none when there is no such entry.
    const Messages::StoreConditionInfo* GetConditionInfo(StoreProductType type, int tableIndex) const;
    const LimitInfo* GetLimitInfo(StoreProductType type, int tableIndex) const;
    const Messages::StoreAdInfo* GetAdInfo(StoreProductType type, int tableIndex) const;
    const Messages::StorePackageRecommendBannerInfo* GetRecommendBannerInfo(int64_t tableIndex) const;
    const Messages::StoreDailyPackageInfo* GetDailyPackageInfo(int tableIndex) const;

    bool IsView(StoreProductType type, int tableIndex) const; // whether this player may see and buy it
    // When the advert can be watched again; the earliest date when it never was.
    DateTime AvailableAdTime(StoreProductType type, int tableIndex) const;
    bool CheckAdTime(StoreProductType type, int tableIndex) const; // whether it still has to wait
    bool IsFirstBonusGold(int tableIndex) const;
    int GetRelayStep(int relayPackageId) const; // 0 before the first one

private:
    OrderedMap<int, LimitInfo>* LimitsOf(SharedDefine_Store::StoreProductType type); // none for types without limits
};
