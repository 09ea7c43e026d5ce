/*
 * Holds what the servers last told about the shops and answers questions about it without asking
 * them again. SetDataInfoList replaces the whole state from one answer; the Update methods then
 * correct parts of it. Limits lie in one map for each type that has them, chosen by LimitsOf,
 * while most other facts are lists searched from the front. The getters return pointers into these
 * containers, so a caller must not keep one across an update.
 */
#include "client/shop/StoreProductNetData.h"

#include "client/net/NetDataManager.h"
#include "client/net/ServerDay.h"
#include "client/player/PlayerChanges.h"

#include <algorithm>

using namespace Messages;
using enum SharedDefine_Store::StoreProductType;

// Both parts must match, because rows of different types can have the same index.
static bool IsProduct(const auto& info, SharedDefine_Store::StoreProductType type, int tableIndex) {
    return info.StoreProductType == type && info.TableIndex == tableIndex;
}

// Gives the address of the first match inside the container itself, so the Update methods can
// write through it. From a const list it gives a pointer to const.
template <class Infos, class F> static auto* FindInfo(Infos& infos, F isWanted) {
    auto found = std::ranges::find_if(infos, isWanted);
    return found == infos.end() ? nullptr : &*found;
}

static StoreProductNetData::LimitInfo ToLimitInfo(const StoreLimitInfo& info) {
    return {.RemainBuyCount = info.RemainCount, .RemainTotalBuyCount = info.ServerRemainCount};
}

void StoreProductNetData::SetDataInfoList(const EnterProductStoreRes& data) {
    // Must come first. The limits and relay steps below are merged into what is there, so a type
    // or package that the new answer leaves out would otherwise keep its old values. It also
    // resets ToldOn, which is therefore set afterwards.
    Clear();
    ToldOn = ServerDay::Today();
    ConditionInfoList = data.StoreConditionInfos;
    AdInfoList = data.StoreAdInfos;
    RubyInfoList = data.StoreRubyInfos;
    GoldInfoList = data.StoreGoldInfos;
    RecommendBannerInfoList = data.PackageRecommendBanners;
    DailyPackageInfoList = data.StoreDailyPackageInfos;
    UpdateLimitInfoList(data.StoreLimitInfos);
    for (const StoreRelayPackageInfo& relay : data.StoreRelayPackageInfos) UpdateRelayInfo(relay);
    // Counted last, when the lists that notices are worked out from are complete.
    PlayerChanges::Count(&PlayerChanges::Notices);
}

// Gives the map itself and not a copy, so callers change the stored limits through it. They must
// test for null first.
OrderedMap<int, StoreProductNetData::LimitInfo>* StoreProductNetData::LimitsOf(StoreProductType type) {
    switch (type) {
    case Item: return &ItemLimitInfoList;
    case PackageEvent: return &EventLimitInfoList;
    case StarCoinItem: return &StarCoinLimitInfoList;
    default: return nullptr;
    }
}

void StoreProductNetData::UpdateLimitInfoList(const std::vector<StoreLimitInfo>& limitInfoList) {
    // Clearing has a loop of its own: with items 5 and 7 in the list, clearing while filling would
    // throw 5 away when 7 comes. An empty list clears nothing.
    for (const StoreLimitInfo& info : limitInfoList)
        if (auto* limits = LimitsOf(info.StoreProductType)) limits->Clear();
    for (const StoreLimitInfo& info : limitInfoList) {
        auto* limits = LimitsOf(info.StoreProductType);
        // If a product is in the list twice, the first entry counts.
        if (limits && !limits->Contains(info.TableIndex)) (*limits)[info.TableIndex] = ToLimitInfo(info);
    }
}

// Changes one product and leaves the others of its type alone. An entry that exists is
// overwritten, unlike in UpdateLimitInfoList.
void StoreProductNetData::UpdateLimitInfo(const StoreLimitInfo& limitInfo) {
    if (auto* limits = LimitsOf(limitInfo.StoreProductType)) (*limits)[limitInfo.TableIndex] = ToLimitInfo(limitInfo);
}

// Replaces the entry in place or appends it, so that a product has no second entry which the
// search from the front would never reach.
void StoreProductNetData::UpdateAdInfo(const StoreAdInfo& adInfo) {
    StoreProductType type = adInfo.StoreProductType;
    auto isSame = [&](const StoreAdInfo& info) { return IsProduct(info, type, adInfo.TableIndex); };
    if (StoreAdInfo* known = FindInfo(AdInfoList, isSame))
        *known = adInfo;
    else
        AdInfoList.push_back(adInfo);
}

void StoreProductNetData::UpdateDailyInfo(const StoreDailyPackageInfo& dailyInfo) {
    auto isSame = [&](const StoreDailyPackageInfo& info) { return info.TableIndex == dailyInfo.TableIndex; };
    if (StoreDailyPackageInfo* known = FindInfo(DailyPackageInfoList, isSame))
        *known = dailyInfo;
    else
        DailyPackageInfoList.push_back(dailyInfo);
    // StoreProductUtility::CheckDailyNotice reads this list, so its answer may be another one now.
    PlayerChanges::Count(&PlayerChanges::Notices);
}

void StoreProductNetData::UpdateRelayInfo(const StoreRelayPackageInfo& relayInfo) {
    RelayPackageInfoDic[relayInfo.RelayPackageId] = relayInfo.RelayOrder;
}

// Changes only an entry that is already known; for an unknown row nothing happens and none is
// added.
void StoreProductNetData::UpdateRubyStoreProductFirstBonus(int tableIndex, bool isFirst) {
    if (auto* info = FindInfo(RubyInfoList, [=](const StoreRubyInfo& info) { return info.TableIndex == tableIndex; }))
        info->IsAvailableBonus = isFirst;
}
void StoreProductNetData::UpdateGoldStoreProductFirstBonus(int tableIndex, bool isFirst) {
    if (auto* info = FindInfo(GoldInfoList, [=](const StoreGoldInfo& info) { return info.TableIndex == tableIndex; }))
        info->IsAvailableBonus = isFirst;
}

const StoreConditionInfo* StoreProductNetData::GetConditionInfo(StoreProductType type, int tableIndex) const {
    return FindInfo(ConditionInfoList, [=](const auto& info) { return IsProduct(info, type, tableIndex); });
}
const StoreProductNetData::LimitInfo* StoreProductNetData::GetLimitInfo(StoreProductType type, int tableIndex) const {
    // LimitsOf isn't const because the updates write through it. The cast is only for finding the
    // map; the result is const again.
    const auto* limits = const_cast<StoreProductNetData*>(this)->LimitsOf(type);
    return limits ? limits->Find(tableIndex) : nullptr;
}
const StoreAdInfo* StoreProductNetData::GetAdInfo(StoreProductType type, int tableIndex) const {
    return FindInfo(AdInfoList, [=](const auto& info) { return IsProduct(info, type, tableIndex); });
}
const StorePackageRecommendBannerInfo* StoreProductNetData::GetRecommendBannerInfo(int64_t tableIndex) const {
    // Banners are matched by their own Index, not by a TableIndex as the other entries are.
    return FindInfo(RecommendBannerInfoList, [=](const auto& info) { return info.Index == tableIndex; });
}
const StoreDailyPackageInfo* StoreProductNetData::GetDailyPackageInfo(int tableIndex) const {
    return FindInfo(DailyPackageInfoList, [=](const auto& info) { return info.TableIndex == tableIndex; });
}

// A product without a condition entry can't be seen, so before the first answer from the servers
// nothing is on view.
bool StoreProductNetData::IsView(StoreProductType type, int tableIndex) const {
    const StoreConditionInfo* condition = GetConditionInfo(type, tableIndex);
    return condition && condition->IsView;
}

DateTime StoreProductNetData::AvailableAdTime(StoreProductType type, int tableIndex) const {
    const StoreAdInfo* info = GetAdInfo(type, tableIndex);
    return info ? DateTime(info->AvailableAdTicks) : DateTime();
}
bool StoreProductNetData::CheckAdTime(StoreProductType type, int tableIndex) const {
    // With an advert available from 12:05 this is true at 12:00 and false from 12:05 on. It
    // compares with the servers' time, so the clock of the device doesn't matter. A product
    // without an entry doesn't wait.
    return AvailableAdTime(type, tableIndex) > NetDataManager::ServerTime();
}

bool StoreProductNetData::IsFirstBonusGold(int tableIndex) const {
    const auto* info = FindInfo(GoldInfoList, [=](const auto& info) { return info.TableIndex == tableIndex; });
    // A row of which the servers told nothing counts as still having its bonus.
    return !info || info->IsAvailableBonus;
}

int StoreProductNetData::GetRelayStep(int relayPackageId) const {
    const int* step = RelayPackageInfoDic.Find(relayPackageId);
    return step ? *step : 0;
}
