/*
 * Holds the rules for the daily, event and relay packages that the store sells. Find says what a
 * package costs and contains and refuses users who may not have it; Bought then records the
 * purchase and relies on Find having accepted the same index before. Buying a daily package only
 * opens an entry, whose rewards ReceiveDailyPackageReward hands out day by day, while buying from
 * a relay moves the user one step on. Both kinds of progress lie in PackageProgress.
 */
#include "client/data/tables/StoreTables.h"
#include "engine/core/Json.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/StorePackages.h"

using namespace Messages;
using StorePackages::StoreProductType;

namespace {

// How far a user has come.
struct RelayProgress : StoreRelayPackageInfo {
    RECORD(RelayProgress, StoreRelayPackageInfo)
    int64_t Sale = 0; // in which he has; each begins anew
};
struct PackageProgress {
    RECORD(PackageProgress)
    std::vector<StoreDailyPackageInfo> Daily;
    std::vector<RelayProgress> Relays;
};
DESCRIBE(RelayProgress, Sale)
DESCRIBE(PackageProgress, Daily, Relays)

constexpr int WeeksOfSeason = 1; // of a relay and of the first package of an event: they end soon
constexpr int WeeksOnSale = 4;

// For everybody and at every sign-in the same Monday, until it has come.
DateTime EndOfSale(DateTime now, int weeks) {
    constexpr int Week = 7;
    const DateTime monday = Calendar::MondayOf(now);
    // The number of the week decides how far the cycle has come. With 4 weeks and week 10, 10 % 4
    // = 2, so the sale ends 4 - 2 = 2 weeks after this Monday; in week 11 it is 1 week, which is
    // the same day, and in week 12 the next 4 begin. With 1 week the remainder is 0 and the sale
    // ends after 7 days.
    return monday.AddDays(static_cast<double>(weeks - Calendar::DayOf(monday) / Week % weeks) * Week);
}

DateTime EndOfEventSale(DateTime now, const StorePackageEventCSVData& package) {
    if (package.IsRegular) return DateTime(DateTime::MaxTicks);
    return EndOfSale(now, package.Index == 1 ? WeeksOfSeason : WeeksOnSale);
}

// These tables begin with the columns of their audience, and so aren't looked up by key.
template <class Row> TableRow<Row> Find(Caller& caller, int index) {
    return caller.Tables.Rows<Row>().First([=](const Row& row) { return row.Index == index; });
}

std::vector<StoreDailyPackageInfo>& DailyOf(Caller& caller) {
    auto& daily = caller.Own<PackageProgress>().Daily;
    for (StoreDailyPackageInfo& info : daily) Calendar::SetBack(info.NextRewardTime, caller.Now().Date().AddDays(1));
    return daily;
}

// Null means that the user hasn't bought this package. The pointer leads into the vector, so it
// holds only until an entry is added.
StoreDailyPackageInfo* DailyOf(Caller& caller, int tableIndex) {
    auto& daily = DailyOf(caller);
    auto found = std::ranges::find(daily, tableIndex, &StoreDailyPackageInfo::TableIndex);
    return found == daily.end() ? nullptr : &*found;
}

StoreRelayPackageInfo& RelayOf(Caller& caller, const StorePackageRelayCSVData& relay) {
    // The end of the sale serves as its name: it stays the same during a sale and differs in the
    // next. Regular relays use 0 and so never begin anew.
    const int64_t sale = relay.IsRegular ? 0 : EndOfSale(caller.Now(), WeeksOfSeason).ticks;
    auto& relays = caller.Own<PackageProgress>().Relays;
    auto found = std::ranges::find(relays, relay.Index, &RelayProgress::RelayPackageId);
    if (found == relays.end()) found = relays.insert(found, RelayProgress());
    // True for an entry just inserted and for one left from an earlier sale. A user who had
    // reached step 2 in the last sale starts from the default order again.
    if (found->RelayPackageId != relay.Index || found->Sale != sale) {
        *found = RelayProgress();
        found->RelayPackageId = relay.Index;
        found->Sale = sale;
    }
    return *found;
}

// The file is passed in because the rewards of events and relays share one row type but come from
// different tables.
template <class Row> auto RewardsOf(Caller& caller, int group, std::string_view file) {
    return caller.Tables.Rows<Row>(file).Where(
        [=](const Row& row) { return row.StoreProduct_PackageRewardGroupId == group; });
}

std::vector<GiftItemInfo> ContentsOf(Caller& caller, int group, std::string_view file) {
    std::vector<GiftItemInfo> contents;
    for (const auto& row : RewardsOf<StorePackageRewardCSVData>(caller, group, file))
        contents.push_back({row->ObtainType, row->ObtainId, row->Qty, row->Period_Min});
    return contents;
}

// Each bound has its own refusal, except that VIP shares the one for the level. FindEvent turns
// the VIP test off for starter packages.
void RequireAudience(Caller& caller, const StorePackageAudience& audience, bool hasVipBounds = true) {
    const auto& user = caller.Account().Player.userInfo;
    Require(audience.IsValidGender(caller.Account().Gender()), PurchaseResult::WrongGender);
    Require(audience.IsValidStarGrade(user.DancerGrade), PurchaseResult::WrongStarGrade);
    Require(audience.IsValidLevel(user.Level), PurchaseResult::WrongLevel);
    Require(!hasVipBounds || audience.IsValidVip(user.Vip), PurchaseResult::WrongLevel);
}

StorePackages::Product FindDaily(Caller& caller, int tableIndex) {
    const auto row = Find<StorePackageDailyCSVData>(caller, tableIndex);
    Require(row, PurchaseResult::NoSuchProduct);
    RequireAudience(caller, *row);
    // An entry in the list means that the package is already owned. No contents are returned
    // below, since the rewards are fetched separately.
    Require(!DailyOf(caller, tableIndex), PurchaseResult::LimitReached);
    return {.PriceType = row->PriceType, .Price = row->Price};
}

StorePackages::Product FindEvent(Caller& caller, int tableIndex) {
    const auto row = Find<StorePackageEventCSVData>(caller, tableIndex);
    Require(row, PurchaseResult::NoSuchProduct);
    Require(caller.Now() <= row->RecommendToDt, PurchaseResult::NotForSaleNow);
    RequireAudience(caller, *row, row->StoreEventPackageCategory != StoreEventPackageCategory::Starter);
    // Filled by position, so the order here must follow the fields of StorePackages::Product.
    return {row->PriceType,
            row->Price,
            row->AdCoolTime_Min,
            row->LimitCount,
            row->LimitTotalCount,
            ContentsOf(caller, row->StoreProduct_PackageRewardGroupId, "Store_Package_Event_Reward.csv")};
}

StorePackages::Product FindRelayStep(Caller& caller, int tableIndex) {
    const auto step = caller.Tables.Find<StorePackageRelayDataCSVData>(tableIndex);
    Require(step, PurchaseResult::NoSuchProduct);
    const auto relay = Find<StorePackageRelayCSVData>(caller, step->RelayPackageIndex);
    Require(relay, PurchaseResult::NoSuchProduct);
    RequireAudience(caller, *relay);
    // The index names a step, not the relay. A user at order 2 can buy only the step of order 3;
    // steps already bought and steps further on are refused.
    Require(step->RelayPackageOrder == RelayOf(caller, *relay).RelayOrder + 1, PurchaseResult::NotForSale);
    return {.PriceType = step->PriceType,
            .Price = step->Price,
            .AdCoolTime_Min = step->AdCoolTime_Min,
            .Contents = ContentsOf(caller, step->StoreProduct_PackageRewardGroupId, "Store_Package_Relay_Reward.csv")};
}

} // namespace

void StorePackages::AddTo(Caller& caller, EnterProductStoreRes& answer) {
    const DateTime now = caller.Now(), forGood(DateTime::MaxTicks);
    auto sell = [&](StoreProductType type, int index, DateTime end) {
        answer.StoreConditionInfos.push_back({.StoreProductType = type,
                                              .TableIndex = index,
                                              .IsView = true,
                                              .StartTime = now.AddDays(-1).ticks,
                                              .EndTime = end.ticks});
    };
    for (const auto& row : caller.Tables.Rows<StorePackageDailyCSVData>())
        sell(StoreProductType::PackageDaily, row->Index, forGood);
    for (const auto& row : caller.Tables.Rows<StorePackageEventCSVData>())
        if (caller.Now() <= row->RecommendToDt)
            sell(StoreProductType::PackageEvent, row->Index, ::EndOfEventSale(now, *row));
    for (const auto& row : caller.Tables.Rows<StorePackageRelayCSVData>()) {
        sell(StoreProductType::PackageRelay, row->Index, row->IsRegular ? forGood : EndOfSale(now, WeeksOfSeason));
        // RelayOf also resets progress from a sale that is over, so the client gets the state of
        // the present one.
        answer.StoreRelayPackageInfos.push_back(RelayOf(caller, *row));
    }
    answer.StoreDailyPackageInfos = DailyOf(caller);
}

DateTime StorePackages::EndOfEventSale(Caller& caller, int tableIndex) {
    const auto row = ::Find<StorePackageEventCSVData>(caller, tableIndex);
    // Used to tell one sale from the next, not to show a date: regular and unknown packages give
    // the same default value each time, so their counts aren't cleared.
    return row && !row->IsRegular ? ::EndOfEventSale(caller.Now(), *row) : DateTime();
}

StorePackages::Product StorePackages::Find(Caller& caller, StoreProductType type, int tableIndex) {
    switch (type) {
    case StoreProductType::PackageDaily: return FindDaily(caller, tableIndex);
    case StoreProductType::PackageEvent: return FindEvent(caller, tableIndex);
    case StoreProductType::PackageRelay: return FindRelayStep(caller, tableIndex);
    default: throw Refusal(PurchaseResult::NoSuchProduct);
    }
}

StorePurchaseResult StorePackages::Bought(Caller& caller, StoreProductType type, int tableIndex) {
    StorePurchaseResult result{.Type = type, .Data = "{}"};
    if (type == StoreProductType::PackageDaily) {
        // The entry starts with its initial reward still to be fetched and with a next reward that
        // is due at once.
        const StoreDailyPackageInfo info{
            .TableIndex = tableIndex, .IsInitialReward = true, .NextRewardTime = caller.Now().ticks};
        caller.Own<PackageProgress>().Daily.push_back(info);
        result.Data = Json::Write(StorePurchasePackageDailyResultData{info});
    }
    if (type == StoreProductType::PackageRelay) {
        // Both rows are used without a test, because FindRelayStep has already refused a step or
        // relay that doesn't exist.
        const auto step = caller.Tables.Find<StorePackageRelayDataCSVData>(tableIndex);
        StoreRelayPackageInfo& relay =
            RelayOf(caller, *::Find<StorePackageRelayCSVData>(caller, step->RelayPackageIndex));
        relay.RelayOrder = step->RelayPackageOrder;
        result.Data = Json::Write(StorePurchasePackageRelayResultData{relay});
    }
    return result;
}

// One reward a day, from midnight on. The first day's needs no waiting.
static void ReceiveDailyPackageReward(Caller& caller, const ReceiveDailyPackageRewardReq& request,
                                      ReceiveDailyPackageRewardRes& answer) {
    using Result = ReceiveDailyPackageRewardResult;
    const auto row = Find<StorePackageDailyCSVData>(caller, request.TableIndex);
    Require(row, Result::NoSuchProduct);
    StoreDailyPackageInfo* info = DailyOf(caller, request.TableIndex);
    Require(info, Result::NotBought);
    // The initial reward is order 0 and the daily ones count from 1: after 6 days received, the
    // next is order 7. Past the last row of the group nothing is found, and the request is
    // refused.
    const int order = request.IsInitialReward ? 0 : info->Days + 1;
    const auto rewards = RewardsOf<StorePackageDailyRewardCSVData>(caller, row->StoreProduct_PackageRewardGroupId, {});
    const auto reward = std::ranges::find(rewards, order, [](const auto& line) { return line->ObtainOrder; });
    Require(reward != rewards.end(), Result::NotYet);
    if (request.IsInitialReward) {
        // Reads and clears the flag in one go, so a second request is refused. The row was looked
        // up before, so a missing reward doesn't use up the flag.
        Require(std::exchange(info->IsInitialReward, false), Result::NotYet);
    } else {
        Require(info->Days == 0 || info->NextRewardTime <= caller.Now().ticks, Result::NotYet);
        info->Days = order;
        info->LastRewardTime = caller.Now().ticks;
        // The next reward is due at midnight, not 24 hours later: one fetched at 23:50 is followed
        // by another from 00:00 on.
        info->NextRewardTime = caller.Now().Date().AddDays(1).ticks;
    }
    Bag bag(caller);
    answer.ObtainList.push_back(
        bag.Grant((*reward)->ObtainType, (*reward)->ObtainId, (*reward)->Qty, (*reward)->Period_Min));
    answer.WalletInfo = {bag.Pay(MonetaryType::Ruby, 0), bag.Pay(MonetaryType::Den, 0)};
    answer.StoreDailyPackageInfo = *info;
}

static const Answers answers(&ReceiveDailyPackageReward);
