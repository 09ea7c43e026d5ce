// The two stores of each fam. The season's has groups of products, each with few of everything: when the fam has bought
// them all, a manager opens the next group.
#include "client/data/tables/FamTables.h"
#include "protocol/Limits.h"
#include "protocol/Purchase.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/Person.h"

using namespace Messages;
using SharedDefine_Fam::FamPosition;
using SharedDefine_Store::FamStoreType;

namespace {

// Why a purchase is refused; each has a text of its own.
enum class Refused : int {
    NotInFam = 1,
    NotOnSale,
    PositionTooLow,
    NoneLeftForUser,
    NoneLeftForFam,
    TooLittleMoney,
    SeasonOver,
    WrongLevel,
    WrongCount
};

// A season's number is the day number divided by this and rounded down: with 28, days 56 to 83
// make season 2. Numbers already stored no longer fit if it changes.
constexpr int DaysOfSeason = 28;
constexpr int64_t FamTicket = 28; // among the functional items

struct FamSeason {
    RECORD(FamSeason)
    int64_t Number = 0;      // of the season; another one begins anew
    // An index into GroupsOf, not a RelayGroupId. OpenNext raises it, having checked that a
    // further group exists; reordering the table would make it mean another group.
    int Group = 0;           // the place of the present one
    std::map<int, int> Sold; // by the product
    std::vector<FamSeasonStoreTimeLineData> TimeLine;
};
DESCRIBE(FamSeason, Number, Group, Sold, TimeLine)

struct FamSeasons {
    RECORD(FamSeasons)
    std::map<int64_t, FamSeason> Seasons; // by the fam
};
DESCRIBE(FamSeasons, Seasons)

struct FamPurchase { // how many somebody has bought in a span of time
    RECORD(FamPurchase)
    int64_t Span = 0;
    // Valid only while Span is the present one; Bought sets it back to 0 otherwise. For a normal
    // product Span is the day on which the limit's span began, for one of the season it is the
    // season's number.
    int Count = 0;
};
DESCRIBE(FamPurchase, Span, Count)

struct FamPurchases {
    RECORD(FamPurchases)
    std::map<int, FamPurchase> Normal, Season; // by the product
};
DESCRIBE(FamPurchases, Normal, Season)

struct FamSeasonSeen {
    RECORD(FamSeasonSeen)
    int64_t Number = 0; // of the last season whose store somebody has been in
};
DESCRIBE(FamSeasonSeen, Number)

int64_t SeasonOf(DateTime time) { return Calendar::DayOf(time) / DaysOfSeason; }
// The inverse of SeasonOf, as long as Calendar::DayOf counts days from tick 0: season 2 begins 56
// days after it, and the begin of season 3, at 84 days, is also the end of season 2.
DateTime BeginOf(int64_t season) { return DateTime(season * DaysOfSeason * TimeSpan::FromDays(1).ticks); }

// The distinct groups in the order in which the table first names them, which is the order in
// which they open. A group with nothing on view is left out.
std::vector<int> GroupsOf(Caller& caller) {
    std::vector<int> groups;
    for (const auto& product : caller.Tables.Rows<FamStore_SeasonProductCSVData>())
        if (product->IsView() && !std::ranges::count(groups, product->RelayGroupId))
            groups.push_back(product->RelayGroupId);
    return groups;
}

std::vector<TableRow<FamStore_SeasonProductCSVData>> ProductsOf(Caller& caller, int group) {
    std::vector<TableRow<FamStore_SeasonProductCSVData>> products;
    for (const auto& product : caller.Tables.Rows<FamStore_SeasonProductCSVData>())
        if (product->IsView() && product->RelayGroupId == group) products.push_back(product);
    return products;
}

// Counts the sale for the fam and adds it to the time line, but takes no money and leaves the
// buyer's own count alone; that is up to the caller. Sold is in purchases, ItemQty in items: with
// a Qty of 5 and a count of 2, Sold rises by 2 and the time line says 10.
void Record(Caller& caller, FamSeason& season, const FamStore_SeasonProductCSVData& product, int64_t buyer, int count) {
    season.Sold[product.Index] += count;
    season.TimeLine.push_back({.SeasonID = static_cast<int>(season.Number),
                               .RelayNumber = product.RelayGroupId,
                               .NickName = caller.World.Account(buyer).Nick(),
                               .ProductIndex = product.Index,
                               .ItemQty = product.Qty * count,
                               .TimeStampTicks = caller.Now().ticks});
}

// Some of the other members have been quicker than the player.
void Begin(Caller& caller, const Fam& fam, FamSeason& season) {
    const auto products = ProductsOf(caller, GroupsOf(caller).at(0));
    size_t next = 0;
    // One product for one person, in the order of the table, until either runs out: with three
    // people and five products, the first three products get one sale each. Other members use up
    // no product, as next moves on only inside the if.
    for (const FamMember& member : fam.Members)
        if (caller.World.Account(member.UserSeq).IsPerson() && next < products.size())
            Record(caller, season, *products[next++], member.UserSeq, 1);
}

// A fam's season is fetched through here because this is what notices that a new one has begun.
// The reference points into the map and stays good until Forget erases the fam.
FamSeason& SeasonOf(Caller& caller, const Fam& fam) {
    FamSeason& season = caller.World.Common<FamSeasons>().Seasons[fam.FamSeq];
    const int64_t now = SeasonOf(caller.Now());
    if (season.Number != now) {
        // Naming only Number sets Group back to 0 and empties Sold and TimeLine. It has to come
        // before Begin, which records the first sales of the new season.
        season = {.Number = now};
        Begin(caller, fam, season);
    }
    return season;
}

// What somebody has bought of it in the present span.
int& Bought(Caller& caller, const FamStore_NormalProductCSVData& product) {
    // The result is the counter itself, so that a purchase can add to it. The day on which the
    // limit's span began serves as the span's number, and a count from another span is dropped
    // before anybody sees it.
    FamPurchase& purchase = caller.Own<FamPurchases>().Normal[product.Index];
    const int64_t span = Calendar::DayOf(Calendar::BeginOf(product.LimitType, caller.Now()));
    if (purchase.Span != span) purchase = {.Span = span};
    return purchase.Count;
}
int& Bought(Caller& caller, const FamStore_SeasonProductCSVData& product) {
    FamPurchase& purchase = caller.Own<FamPurchases>().Season[product.Index];
    const int64_t season = SeasonOf(caller.Now());
    if (purchase.Span != season) purchase = {.Span = season};
    return purchase.Count;
}

// The season's store calls whoever hasn't been there yet.
bool IsNewFor(Caller& caller) { return caller.Own<FamSeasonSeen>().Number != SeasonOf(caller.Now()); }

// Both remainders stop at 0. That matters where BuysRest has let somebody go past his share: with
// 5 bought and a limit of 3 he gets 0, not -2.
template <class Row> StoreFamLimitInfo LimitOf(Caller& caller, FamStoreType store, const Row& product, int sold) {
    return {.FamStoreType = store,
            .TableIndex = product.Index,
            .RemainCount = std::max(0, product.UserLimitMaxCount - Bought(caller, product)),
            .FamRemainCount = std::max(0, product.FamLimitMaxCount - sold)};
}

StoreFamNormalInfo NormalInfo(Caller& caller, const Fam& fam) {
    StoreFamNormalInfo info = {.StoreTargetFamLevel = fam.Level};
    // Only products of exactly the fam's level. This store doesn't count what the fam has bought
    // as a whole, hence the 0, which leaves FamRemainCount at the full FamLimitMaxCount.
    for (const auto& product : caller.Tables.Rows<FamStore_NormalProductCSVData>())
        if (product->IsView() && product->FamLevel == fam.Level)
            info.StoreLimitInfos.push_back(LimitOf(caller, FamStoreType::FamNormalStore, *product, 0));
    return info;
}

StoreFamSeasonInfo SeasonInfo(Caller& caller, const Fam& fam) {
    FamSeason& season = SeasonOf(caller, fam);
    const std::vector<int> groups = GroupsOf(caller);
    StoreFamSeasonInfo info = {.RelayList = groups,
                               .CurrentRelayIndex = groups.at(season.Group),
                               .StartDateTicks = BeginOf(season.Number).ticks,
                               .EndDateTicks = BeginOf(season.Number + 1).ticks};
    // Products of past and coming groups go along too, so the reader has to compare their group
    // with CurrentRelayIndex, as GoShopping does. Asking Sold for a product without a sale puts a
    // 0 into the map, so season can't be const.
    for (const auto& product : caller.Tables.Rows<FamStore_SeasonProductCSVData>())
        if (product->IsView())
            info.StoreLimitInfos.push_back(
                LimitOf(caller, FamStoreType::FamSeasonStore, *product, season.Sold[product->Index]));
    return info;
}

// Not more than his share, and nothing that he has for good.
template <class Row> bool MayBuy(Caller& caller, const Row& product, int count) {
    // A product without a limit for users passes at once. Otherwise the whole count has to fit:
    // with 2 bought of 3, a count of 2 makes 4 and is refused, not cut down to 1.
    const bool isInShare = !product.IsLimitUserCount() || Bought(caller, product) + count <= product.UserLimitMaxCount;
    return isInShare && !Bag(caller).IsUseless(product.ObtainType, product.ObtainId);
}

void Pay(Caller& caller, const IFamStoreProduct& product, int count) {
    // Widened before the multiplication, as the product of two ints could overflow.
    const int64_t price = int64_t{product.Price} * count;
    // A type of price that no branch knows passes only if the price is 0; otherwise a new currency
    // in the table would make its products free.
    if (product.PriceType == StoreProductPriceType::Ruby)
        Bag(caller).Pay(MonetaryType::Ruby, price, Refused::TooLittleMoney);
    else if (product.PriceType == StoreProductPriceType::Gold)
        Bag(caller).Pay(MonetaryType::Den, price, Refused::TooLittleMoney);
    else if (product.PriceType == StoreProductPriceType::FamTicket_1)
        Bag(caller).Take(ObtainType::Item_Global_Functional, FamTicket, price, Refused::TooLittleMoney);
    else
        Require(price == 0, Refused::NotOnSale);
}

// The last part of both kinds of purchase, so the position is tested here for both stores. Payment
// comes before the grant, and the changes are taken after both so that they can hold both.
void Give(Caller& caller, const IFamStoreProduct& product, int count, PurchaseFamStoreProductRes& answer) {
    Require(Fams::HasPosition(caller, product.FamPosition), Refused::PositionTooLow);
    Pay(caller, product, count);
    answer.ObtainList.push_back(
        Bag(caller).Grant(product.ObtainType, product.ObtainId, product.Qty * count, product.Period_Min));
    answer.RefreshInventoryInfo = Bag(caller).TakeChanges();
}

void BuyNormal(Caller& caller, const PurchaseFamStoreProductReq& request, PurchaseFamStoreProductRes& answer) {
    const auto product = caller.Tables.Find<FamStore_NormalProductCSVData>(request.TableIndex);
    Require(product && product->IsView(), Refused::NotOnSale);
    // Equal, not at least: a fam of level 5 can't buy a product of level 4. NormalInfo lists by
    // the same rule.
    Require(product->FamLevel == Fams::Of(caller).Level, Refused::WrongLevel);
    Require(MayBuy(caller, *product, request.Count), Refused::NoneLeftForUser);
    Bought(caller, *product) += request.Count;
    Give(caller, *product, request.Count, answer);
    answer.LimitInfo = LimitOf(caller, FamStoreType::FamNormalStore, *product, 0);
}

// A small fam hasn't got enough members to buy a group up: once that has had its week, the other people in it buy what
// is left, or the next one would never open.
bool BuysRest(Caller& caller, const FamSeason& season) {
    constexpr int DaysOfGroup = 7;
    // The weeks run from the begin of the season, not from the opening of a group: the rest of
    // group 0 is free from day 7, that of group 1 from day 14. The last group is never freed, as
    // none waits behind it.
    return caller.Account().IsPerson() && season.Group + 1 < std::ssize(GroupsOf(caller)) &&
           caller.Now() >= BeginOf(season.Number).AddDays(DaysOfGroup * (season.Group + 1));
}

void BuyOfSeason(Caller& caller, const PurchaseFamStoreProductReq& request, PurchaseFamStoreProductRes& answer) {
    const auto product = caller.Tables.Find<FamStore_SeasonProductCSVData>(request.TableIndex);
    FamSeason& season = SeasonOf(caller, Fams::Of(caller));
    Require(product && product->IsView() && product->RelayGroupId == GroupsOf(caller).at(season.Group),
            Refused::NotOnSale);
    // BuysRest lifts both the share and the test for things he has for good. The fam's limit below
    // still holds: with 8 sold of 10, a count of 3 is refused.
    Require(MayBuy(caller, *product, request.Count) || BuysRest(caller, season), Refused::NoneLeftForUser);
    Require(!product->IsLimitFamCount() || season.Sold[product->Index] + request.Count <= product->FamLimitMaxCount,
            Refused::NoneLeftForFam);
    Bought(caller, *product) += request.Count;
    Record(caller, season, *product, caller.UserSeq, request.Count);
    Give(caller, *product, request.Count, answer);
    answer.LimitInfo = LimitOf(caller, FamStoreType::FamSeasonStore, *product, season.Sold[product->Index]);
}

} // namespace

static void Enter(Caller& caller, const FamStoreEnterReq& request, FamStoreEnterRes& answer) {
    const Fam& fam = Fams::Of(caller, FamStoreResult::NoMember);
    const FamStoreType store = request.FamStoreType;
    answer.FamStoreType = request.FamStoreType;
    // Has to be asked before the last line marks the season as seen, or a first visit to the
    // season's store would look like a later one.
    answer.IsOpenSeasonStore = IsNewFor(caller);
    // Either store gets only its own part; another value gets both and counts as a visit to the
    // season's store.
    if (store != FamStoreType::FamSeasonStore) answer.StoreFamNormalInfo = NormalInfo(caller, fam);
    if (store == FamStoreType::FamNormalStore) return;
    answer.StoreFamSeasonInfo = SeasonInfo(caller, fam);
    caller.Own<FamSeasonSeen>().Number = SeasonOf(caller.Now());
}

static void Buy(Caller& caller, const PurchaseFamStoreProductReq& request, PurchaseFamStoreProductRes& answer) {
    Fams::Of(caller, Refused::NotInFam);
    // A negative count would lower the counters and turn the price around. The upper bound also
    // limits the sums and products further on.
    Require(request.Count > 0 && request.Count <= Limits::ItemsAtOnce, Refused::WrongCount);
    const FamStoreType store = request.FamStoreType;
    Require(store == FamStoreType::FamNormalStore || store == FamStoreType::FamSeasonStore, Refused::NotOnSale);
    answer.FamStoreType = request.FamStoreType;
    answer.TableIndex = request.TableIndex;
    if (store == FamStoreType::FamNormalStore)
        BuyNormal(caller, request, answer);
    else
        BuyOfSeason(caller, request, answer);
}

static void TimeLine(Caller& caller, const GetFamSeasonStoreTimeLineReq&, GetFamSeasonStoreTimeLineRes& answer) {
    answer.StoreTimeLineDatas = SeasonOf(caller, Fams::Of(caller, FamStoreResult::NoMember)).TimeLine;
}

static void OpenNext(Caller& caller, const GetFamSeasonStoreNextInfoReq&, GetFamSeasonStoreNextInfoRes& answer) {
    using enum GetFamSeasonStoreNextInfoResult;
    const Fam& fam = Fams::Of(caller, NoMember);
    Require(Fams::HasPosition(caller, FamPosition::SubMaster), NoRight);
    FamSeason& season = SeasonOf(caller, fam);
    const std::vector<int> groups = GroupsOf(caller);
    Require(season.Group + 1 < std::ssize(groups), IsLast);
    // One piece left of one product holds up the next group, while a product with a limit of 0
    // counts as sold out. Group is raised only after this, and before SeasonInfo reads it.
    for (const auto& product : ProductsOf(caller, groups[season.Group]))
        Require(season.Sold[product->Index] >= product->FamLimitMaxCount, NotSoldOut);
    ++season.Group;
    answer.StoreFamSeasonInfo = SeasonInfo(caller, fam);
}

static const Answers answers(&Enter, &Buy, &TimeLine, &OpenNext);

// Only looks; the season counts as seen once Enter has handed out its store.
static void TellOfSeason(Caller& caller, const FamStoreAsked& asked) { asked.IsOpenSeasonStore = IsNewFor(caller); }
static void Forget(Caller& caller, const FamEnded& ended) {
    caller.World.Common<FamSeasons>().Seasons.erase(ended.FamSeq);
}
static void FillPurse(Caller& caller, const PersonMade&) {
    Bag(caller).Grant(MonetaryType::Ruby, 20'000);
    Bag(caller).Grant(ObtainType::Item_Global_Functional, FamTicket, 500);
}
static const Listeners listeners(&TellOfSeason, &Forget, &FillPurse);

// ---- The other members buy as well, from time to time.

static void GoShopping(Person& me) {
    if (auto store = me.Ask<FamStoreEnterRes>(FamStoreEnterReq{.FamStoreType = FamStoreType::FamSeasonStore})) {
        std::vector<int> products;
        for (const StoreFamLimitInfo& info : store->StoreFamSeasonInfo.StoreLimitInfos) {
            const auto product = me.Tables.Find<FamStore_SeasonProductCSVData>(info.TableIndex);
            // The list covers all groups, so the present one is picked out here. His own
            // RemainCount isn't looked at: BuyOfSeason refuses what goes past his share until
            // BuysRest lets him have it.
            if (product->RelayGroupId == store->StoreFamSeasonInfo.CurrentRelayIndex && info.FamRemainCount > 0)
                products.push_back(info.TableIndex);
        }
        if (!products.empty())
            me.Send(PurchaseFamStoreProductReq{.FamStoreType = FamStoreType::FamSeasonStore,
                                               .TableIndex = products[me.Random(static_cast<int>(products.size()))],
                                               .Count = 1});
        else if (Fams::FindLed(me.World, me.UserSeq)) // elsewhere that is up to the player
            me.Send(GetFamSeasonStoreNextInfoReq());
    }
    // Outside the if, so that somebody without a fam, or whose visit failed, tries again. The
    // delay is 600 to 2399.
    me.After(600 + me.Random(1800), &GoShopping);
}
static void WakeUp(Person& me, const Woke&) { me.After(300 + me.Random(1800), &GoShopping); }
static const Behaviour behaviour(&WakeUp);

// Enough tickets for the season's costumes.
static void GiveTickets(Caller& caller) { Bag(caller).Grant(ObtainType::Item_Global_Functional, FamTicket, 60); }
static const Given veteran("Veteran", &GiveTickets);
