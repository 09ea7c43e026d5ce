/*
 * Keeps how often products of the two fam stores can still be bought, and which product group the
 * season store has on sale. Messages fill the limits, either as a whole list or one entry at a
 * time, and LimitInfosOf picks the list that belongs to a store. The count getters prefer such an
 * entry and fall back on the product table. The season part answers where the current group stands
 * in the season and whether it is sold out.
 */
#include "client/fam/FamStoreProductNetData.h"

#include "client/fam/store/FamStoreProductUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

#include <algorithm>

using Messages::FamSeasonStoreTimeLineData;

void FamStoreProductNetData::Clear() {
    NormalStore.Clear();
    SeasonStore.Clear();
}

std::vector<FamStoreProductNetData::LimitInfo>* FamStoreProductNetData::LimitInfosOf(FamStoreType store) {
    if (store == FamStoreType::FamNormalStore) return &NormalStore.StoreLimitInfos;
    if (store == FamStoreType::FamSeasonStore) return &SeasonStore.StoreLimitInfos;
    return nullptr;
}

std::vector<FamStoreProductNetData::LimitInfo> FamStoreProductNetData::GetLimitInfos(FamStoreType store) const {
    // The cast only lets the const getter share the lookup; the list is read and copied, not
    // changed.
    const auto* limitInfos = const_cast<FamStoreProductNetData*>(this)->LimitInfosOf(store);
    return limitInfos ? *limitInfos : std::vector<LimitInfo>();
}

std::optional<FamStoreProductNetData::LimitInfo> FamStoreProductNetData::GetLimitInfo(FamStoreType store,
                                                                                      int productIndex) const {
    // The loop runs over a copy of the list, so the match is returned by value; a pointer into it
    // would dangle.
    for (const LimitInfo& info : GetLimitInfos(store))
        if (info.ProductIndex == productIndex) return info;
    return std::nullopt;
}

int FamStoreProductNetData::GetLimitCount_User(FamStoreType store, int productIndex) const {
    const auto product = FamStoreProductUtility::GetProductTableData(store, productIndex);
    if (!product) return 0;
    // An entry wins over the table. With a table maximum of 5 and an entry with 2 left the result
    // is 2, without the entry 5. A product unknown to the table gives 0, and so does one with
    // neither entry nor user limit.
    if (auto info = GetLimitInfo(store, productIndex)) return info->RemainBuyCount;
    return product->IsLimitUserCount() ? product->UserLimitMaxCount : 0;
}

int FamStoreProductNetData::GetLimitCount_Fam(FamStoreType store, int productIndex) const {
    const auto product = FamStoreProductUtility::GetProductTableData(store, productIndex);
    if (!product) return 0;
    if (auto info = GetLimitInfo(store, productIndex)) return info->RemainTotalBuyCount;
    return product->IsLimitFamCount() ? product->FamLimitMaxCount : 0;
}

void FamStoreProductNetData::SetLimitInfo(FamStoreType store,
                                          const std::vector<Messages::StoreFamLimitInfo>& limitInfos) {
    // Replaces the whole list, so products absent from the message lose their entry. A store of
    // another type is ignored.
    if (auto* own = LimitInfosOf(store)) *own = {limitInfos.begin(), limitInfos.end()};
}

void FamStoreProductNetData::UpdateLimitInfo(const Messages::StoreFamLimitInfo& limitInfo) {
    auto* own = LimitInfosOf(limitInfo.FamStoreType);
    if (!own) return;
    // Matching by product keeps one entry for each: a known one is overwritten whole, a new one is
    // appended.
    auto found = std::ranges::find(*own, limitInfo.TableIndex, &LimitInfo::ProductIndex);
    if (found == own->end())
        own->emplace_back(limitInfo);
    else
        *found = LimitInfo(limitInfo);
}

void FamStoreProductNetData::FamStore_SeasonNetData::SetData(const Messages::StoreFamSeasonInfo& info) {
    RelayList = info.RelayList;
    CurRelayGroupId = info.CurrentRelayIndex;
    EndTime = NetworkUtility::ToDateTime(info.EndDateTicks);
}

void FamStoreProductNetData::FamStore_SeasonNetData::SetData_TimeLine(
    const std::vector<FamSeasonStoreTimeLineData>& timeLine) {
    RelayTimeLineGroup.Clear();
    // Entries keep their order within a group: relay numbers 2, 1, 2 give group 2 two entries and
    // group 1 one.
    for (const FamSeasonStoreTimeLineData& entry : timeLine) RelayTimeLineGroup[entry.RelayNumber].push_back(entry);
}

void FamStoreProductNetData::FamStore_SeasonNetData::Clear() {
    RelayList.clear();
    CurRelayGroupId = 0;
    EndTime = {};
}

int FamStoreProductNetData::FamStore_SeasonNetData::CurRelayListIndex() const {
    // With the groups 11, 12, 13 and 12 on sale the index is 1.
    auto found = std::ranges::find(RelayList, CurRelayGroupId);
    return found == RelayList.end() ? -1 : static_cast<int>(found - RelayList.begin());
}

bool FamStoreProductNetData::FamStore_SeasonNetData::IsLastRelay() const {
    // The empty test must come first, as back() on an empty vector is undefined; a season without
    // groups counts as being at its last.
    return RelayList.empty() || RelayList.back() == CurRelayGroupId;
}

bool FamStoreProductNetData::FamStore_SeasonNetData::IsAllSoldout() const {
    // The season part has no link to the object that holds it, so the counts come from the shared
    // data in NetDataManager. A group without products counts as sold out, since all_of is true
    // for an empty list.
    const FamStoreProductNetData& stores = NetDataManager::FamStoreProductNetData();
    return std::ranges::all_of(FamStoreProductUtility::GetSeasonStoreProductList(CurRelayGroupId),
                               [&](const auto& product) {
                                   return stores.GetLimitCount_Fam(FamStoreType::FamSeasonStore, product->Index) < 1;
                               });
}
