#pragma once

#include "engine/core/DateTime.h"
#include "engine/core/OrderedMap.h"
#include "protocol/Purchase.h"

// What is left of the products of the fam's two stores.
struct FamStoreProductNetData {
    using FamStoreType = SharedDefine_Store::FamStoreType;

    struct LimitInfo {
        LimitInfo() = default;
        explicit LimitInfo(const Messages::StoreFamLimitInfo& info)
            : Store(info.FamStoreType),
              ProductIndex(info.TableIndex),
              RemainBuyCount(info.RemainCount),
              RemainTotalBuyCount(info.FamRemainCount) {}

        FamStoreType Store{};
        int ProductIndex = 0;
        int RemainBuyCount = 0;      // for the player
        int RemainTotalBuyCount = 0; // for the whole fam
    };

    // It sells the products of one level of the fam.
    struct FamStore_NormalNetData {
        int TargetFamLevel = 0; // 0 for none
        std::vector<LimitInfo> StoreLimitInfos;

        void SetData(const Messages::StoreFamNormalInfo& info) { TargetFamLevel = info.StoreTargetFamLevel; }
        void Clear() { TargetFamLevel = 0; }
    };

    // It sells groups of products, one after the other.
    struct FamStore_SeasonNetData {
        std::vector<LimitInfo> StoreLimitInfos;
        std::vector<int> RelayList; // the groups of the season, in their order
        int CurRelayGroupId = 0;
        DateTime EndTime;
        bool IsOpenSeasonStore = false;
        OrderedMap<int, std::vector<Messages::FamSeasonStoreTimeLineData>> RelayTimeLineGroup; // who bought what

        void SetData(const Messages::StoreFamSeasonInfo& info);
        void SetData_TimeLine(const std::vector<Messages::FamSeasonStoreTimeLineData>& timeLine);
        void Clear(); // what stands above about its groups

        int CurRelayListIndex() const; // -1 when the group isn't in the list
        bool IsLastRelay() const;
        bool IsAllSoldout() const; // the group on sale, for the whole fam
    };

    FamStore_NormalNetData NormalStore;
    FamStore_SeasonNetData SeasonStore;

    void Clear();
    std::vector<LimitInfo> GetLimitInfos(FamStoreType store) const;
    int GetLimitCount_User(FamStoreType store, int productIndex) const; // what the table says, without an entry
    int GetLimitCount_Fam(FamStoreType store, int productIndex) const;
    void SetLimitInfo(FamStoreType store, const std::vector<Messages::StoreFamLimitInfo>& limitInfos);
    void UpdateLimitInfo(const Messages::StoreFamLimitInfo& limitInfo);

private:
    std::vector<LimitInfo>* LimitInfosOf(FamStoreType store);
    std::optional<LimitInfo> GetLimitInfo(FamStoreType store, int productIndex) const;
};
