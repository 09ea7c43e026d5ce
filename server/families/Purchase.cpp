/*
 * Answers the store's requests: what is offered, how much of it is left, and the purchases
 * themselves. Apart from PurchaseShopPeriodProduct, which keeps no counts, a purchase becomes an
 * Order that passes through Check, which finds the product and tests its limits, and then Deliver,
 * which counts the purchase and grants the contents. Between the two, Buy and the star coin store
 * take the payment, while Fetch uses up a watched advert. The counts of one user lie in
 * ShopPurchases and those of all users together in ShopStock; packages are looked up and advanced
 * through StorePackages.
 */
#include "client/data/tables/ItemTables.h"
#include "client/data/tables/StoreTables.h"
#include "engine/core/Json.h"
#include "protocol/SalePrice.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Calendar.h"
#include "server/Contacts.h"
#include "server/Events.h"
#include "server/Missions.h"
#include "server/StorePackages.h"
#include "server/Vip.h"

using namespace Messages;
using SharedDefine_Store::StoreProductLimitType;
using SharedDefine_Store::StoreProductType;

namespace {

constexpr int VipPointsForRubies = 1; // as their products say

// How often a product was bought in the present day, week, month or sale, or ever.
struct ProductCount {
    RECORD(ProductCount)
    StoreProductType Type{};
    int TableIndex = 0;
    int Count = 0;
    // Marks the period that Count belongs to, as ticks. Bought clears the count when it finds
    // another period here; in ShopStock the field stays 0, because the common stock has no
    // periods.
    int64_t Since = 0;
};
DESCRIBE(ProductCount, Type, TableIndex, Count, Since)

struct ShopPurchases {
    RECORD(ShopPurchases)
    std::vector<ProductCount> Counts;
    std::vector<StoreAdInfo> Adverts;        // when the next one may be watched
    // Holds at most one entry, since Prepare replaces the whole list and Fetch removes what it
    // delivers.
    std::vector<StoreAdInfo> WatchedAdverts; // whose product is still to be fetched
};
DESCRIBE(ShopPurchases, Counts, Adverts)

struct ShopStock { // of all players together
    RECORD(ShopStock)
    std::vector<ProductCount> Sold;
};
DESCRIBE(ShopStock, Sold)

struct Product : StorePackages::Product {
    StoreProductLimitType LimitType = StoreProductLimitType::Count;
    // LimitCount matters only while this is true. Without a limit LimitOf reports 0 left, and
    // Check ignores that number.
    bool IsLimited = false;
    int SalePer = 0;
    int MostAtOnce = 1;
    bool HasFirstBonus = false; // the first purchase brings as much again
};

// Some entries call their type StoreProductType and others Type. The field is chosen at compile
// time, so that counts, adverts and offers can share one comparison.
bool IsOf(const auto& entry, StoreProductType type, int tableIndex) {
    if constexpr (requires { entry.StoreProductType; })
        return entry.StoreProductType == type && entry.TableIndex == tableIndex;
    else
        return entry.Type == type && entry.TableIndex == tableIndex;
}

// ---- What there is

GiftItemInfo Gift(ObtainType type, int64_t id, int count) { return {type, id, count, Bag::ForGood}; }

// Gives 0 outside the time of the sale, whose two ends both belong to it, and also when the row
// isn't marked as on sale.
int SaleNow(const Caller& caller, const StoreItemSale& sale) {
    const bool isNow = sale.SaleFromDt <= caller.Now() && caller.Now() <= sale.SaleToDt;
    return sale._isOnSale && isNow ? sale._salePer : 0;
}

Product OfMoney(const auto& row) {
    Product product;
    product.PriceType = row.PriceType;
    product.Price = row.Price;
    product.AdCoolTime_Min = row.AdCoolTime_Min;
    product.Contents = {Gift(ObtainType::Monetary_Money, row.ObtainId, row.Qty)};
    return product;
}

Product OfItem(const auto& row) {
    Product product;
    product.PriceType = row.PriceType;
    product.Price = row.Price;
    product.LimitType = row.LimitType;
    product.IsLimited = row.IsLimitType();
    product.LimitCount = row.LimitMaxCount;
    // A row with a limit of 5 lets five be bought at once, and a row with 0 still lets one be
    // bought.
    product.MostAtOnce = std::max(1, row.LimitMaxCount);
    product.Contents = {Gift(row.ObtainType, row.ObtainId, 1)};
    return product;
}

// Throws instead of returning an empty row, so callers may dereference the result at once.
template <class Row> TableRow<Row> Find(Caller& caller, int tableIndex) {
    auto row = caller.Tables.Rows<Row>().First([=](const Row& row) { return row.Index == tableIndex; });
    Require(row, PurchaseResult::NoSuchProduct);
    return row;
}

// Presents wait until their table says what they hold.
Product FindProduct(Caller& caller, StoreProductType type, int tableIndex) {
    switch (type) {
    case StoreProductType::Ruby: return OfMoney(*Find<StoreRubyCSVData>(caller, tableIndex));
    case StoreProductType::Gold: {
        Product product = OfMoney(*Find<StoreGoldCSVData>(caller, tableIndex));
        // Gold that is fetched for an advert brings no first bonus. Whether the bonus is still due
        // is decided in Deliver.
        product.HasFirstBonus = product.PriceType != StoreProductPriceType::Ad;
        return product;
    }
    case StoreProductType::Item: {
        const auto row = Find<StoreItemCSVData>(caller, tableIndex);
        Product product = OfItem(*row);
        // The other kinds keep SalePer at 0, and PurchaseStarCoinShop relies on that when it
        // charges the full price.
        product.SalePer = SaleNow(caller, *row);
        return product;
    }
    case StoreProductType::StarCoinItem: {
        const auto row = Find<StoreStarCoinCSVData>(caller, tableIndex);
        Require(row->IsView(), PurchaseResult::NotForSale);
        return OfItem(*row);
    }
    case StoreProductType::EventPayMission: {
        const auto row = Events::FindPackage(caller, tableIndex);
        // Has no contents, because Deliver opens the event package through Events instead of
        // granting items.
        Product product;
        product.PriceType = row->PriceType;
        product.Price = row->Price;
        return product;
    }
    case StoreProductType::Gift: throw Refusal(PurchaseResult::NotForSale);
    default: {
        // Takes the common part from StorePackages and leaves the shop's own fields at their
        // defaults, so a package is bought one at a time and without a sale. A LimitCount of 0
        // means that there is no limit per user.
        Product product{StorePackages::Find(caller, type, tableIndex)};
        product.IsLimited = product.LimitCount > 0;
        return product;
    }
    }
}

// ---- How much is left

ProductCount& CountOf(std::vector<ProductCount>& counts, StoreProductType type, int tableIndex) {
    // A product not seen before gets a new entry with a count of 0. The reference holds only until
    // another entry is added to the same vector, so it mustn't be kept across a call for another
    // product.
    for (ProductCount& count : counts)
        if (IsOf(count, type, tableIndex)) return count;
    return counts.emplace_back(ProductCount{type, tableIndex});
}

// Counts are cleared when they are next looked at, not when a period ends: three purchases from
// yesterday under a daily limit read as 0 today. A product must be asked for with the same limit
// type everywhere, or the differing period would wipe its count.
ProductCount& Bought(Caller& caller, StoreProductType type, int tableIndex, StoreProductLimitType limitType) {
    ProductCount& count = CountOf(caller.Own<ShopPurchases>().Counts, type, tableIndex);
    // An event package is counted by the end of its present sale, so the limit type has no effect
    // on it. For a regular package that end is a constant, and the count never starts again.
    const DateTime period = type == StoreProductType::PackageEvent ? StorePackages::EndOfEventSale(caller, tableIndex)
                                                                   : Calendar::BeginOf(limitType, caller.Now());
    if (count.Since != period.ticks) {
        count.Since = period.ticks;
        count.Count = 0;
    }
    return count;
}

ProductCount& Sold(Caller& caller, StoreProductType type, int tableIndex) {
    return CountOf(caller.World.Common<ShopStock>().Sold, type, tableIndex);
}

StoreLimitInfo LimitOf(Caller& caller, StoreProductType type, int tableIndex, StoreProductLimitType limitType,
                       int limitCount, int limitTotalCount = 0) {
    // A product without a limit that was bought three times would give 0 - 3 = -3, hence the lower
    // bound of 0. As this goes through Bought, merely asking also clears a count whose period is
    // over.
    return {.StoreProductType = type,
            .TableIndex = tableIndex,
            .RemainCount = std::max(0, limitCount - Bought(caller, type, tableIndex, limitType).Count),
            .ServerRemainCount = std::max(0, limitTotalCount - Sold(caller, type, tableIndex).Count)};
}

template <class Row> void AddItemLimits(Caller& caller, StoreProductType type, std::vector<StoreLimitInfo>& limits) {
    for (TableRow<Row> row : caller.Tables.Rows<Row>())
        if (row->IsLimitType()) limits.push_back(LimitOf(caller, type, row->Index, row->LimitType, row->LimitMaxCount));
}

std::vector<StoreLimitInfo> LimitsOf(Caller& caller, StoreProductType type) {
    std::vector<StoreLimitInfo> limits;
    if (type == StoreProductType::Item) AddItemLimits<StoreItemCSVData>(caller, type, limits);
    if (type == StoreProductType::StarCoinItem) AddItemLimits<StoreStarCoinCSVData>(caller, type, limits);
    // A package is listed if it has a limit per user, a common stock or both. A remainder of 0 may
    // therefore just mean that this one of the two isn't set.
    if (type == StoreProductType::PackageEvent)
        for (TableRow<StorePackageEventCSVData> row : caller.Tables.Rows<StorePackageEventCSVData>())
            if (row->LimitCount > 0 || row->LimitTotalCount > 0)
                limits.push_back(LimitOf(caller, type, row->Index, StoreProductLimitType::Count, row->LimitCount,
                                         row->LimitTotalCount));
    return limits;
}

void GetStoreLimitInfo(Caller& caller, const GetStoreLimitInfoReq& request, GetStoreLimitInfoRes& answer) {
    const StoreProductType type = request.StoreProductType;
    answer.StoreLimitInfos = LimitsOf(caller, type == StoreProductType::None ? StoreProductType::PackageEvent : type);
}

// When each advert may be watched again: within a day.
std::vector<StoreAdInfo>& AdvertsOf(Caller& caller) {
    std::vector<StoreAdInfo>& adverts = caller.Own<ShopPurchases>().Adverts;
    for (StoreAdInfo& advert : adverts) Calendar::SetBack(advert.AvailableAdTicks, caller.Now().AddDays(1));
    return adverts;
}

// ---- Entering

template <class Row> void Offer(Caller& caller, StoreProductType type, std::vector<StoreConditionInfo>& conditions) {
    for (TableRow<Row> row : caller.Tables.Rows<Row>()) {
        if constexpr (requires { row->View; })
            if (row->View == 0) continue;
        // Two tables are offered under the type Item. An index found in both is listed once, for
        // the table that was read first.
        const bool isKnown =
            std::ranges::any_of(conditions, [&](const auto& known) { return IsOf(known, type, row->Index); });
        if (!isKnown)
            conditions.push_back(
                {.StoreProductType = type, .TableIndex = row->Index, .IsView = true, .EndTime = DateTime::MaxTicks});
    }
}

// For everybody, and as old as the servers' day.
std::vector<StorePackageRecommendBannerInfo> Banners(const Caller& caller) {
    constexpr int Most = 1000;
    struct Offered {
        StoreProductType Type;
        int TableIndex;
        int Days;
        std::string TextKey;
    };
    const Offered offers[] = {{StoreProductType::PackageEvent, 1, 3, "shop_banner_festival"},
                              {StoreProductType::PackageRelay, 1, 3, "shop_banner_relay"},
                              {StoreProductType::PackageDaily, 2, 30, "shop_banner_daily"},
                              {StoreProductType::Item, 0, 30, "shop_banner_items"}};
    // Index starts from 1, as the size is read before the banner is added: the four offers get 1
    // to 4.
    std::vector<StorePackageRecommendBannerInfo> banners;
    for (const auto& [type, tableIndex, days, textKey] : offers)
        banners.push_back({.Index = std::ssize(banners) + 1,
                           .FrDt = caller.Now().AddDays(-1).ticks,
                           .ToDt = caller.Now().AddDays(days).ticks,
                           .Gender = GenderType::P,
                           .StarGradeMax = Most,
                           .LevelMax = Most,
                           .VipMax = Most,
                           .TitleKey = textKey,
                           .DescriptionKey = textKey + "_des",
                           .ImageType = ImageType::Image,
                           .StoreProductType = type,
                           .TableIndex = tableIndex});
    return banners;
}

void EnterStore(Caller& caller, const EnterProductStoreReq&, EnterProductStoreRes& answer) {
    std::vector<StoreConditionInfo>& conditions = answer.StoreConditionInfos;
    Offer<StoreRubyCSVData>(caller, StoreProductType::Ruby, conditions);
    Offer<StoreGoldCSVData>(caller, StoreProductType::Gold, conditions);
    Offer<StoreItemCSVData>(caller, StoreProductType::Item, conditions);
    Offer<StoreItemPeriodCSVData>(caller, StoreProductType::Item, conditions);
    Offer<StoreGiftCSVData>(caller, StoreProductType::Gift, conditions);
    Offer<StoreStarCoinCSVData>(caller, StoreProductType::StarCoinItem, conditions);
    for (auto type : {StoreProductType::Item, StoreProductType::StarCoinItem, StoreProductType::PackageEvent})
        std::ranges::copy(LimitsOf(caller, type), std::back_inserter(answer.StoreLimitInfos));
    // The flag is true while the gold was never bought. It asks with the limit type Count because
    // OfMoney leaves that default in place and Deliver counts with it.
    for (TableRow<StoreGoldCSVData> row : caller.Tables.Rows<StoreGoldCSVData>())
        answer.StoreGoldInfos.push_back(
            {row->Index, Bought(caller, StoreProductType::Gold, row->Index, StoreProductLimitType::Count).Count == 0});
    answer.StoreAdInfos = AdvertsOf(caller);
    answer.PackageRecommendBanners = Banners(caller);
    answer.UserContactInfo = Contacts::Of(caller);
    StorePackages::AddTo(caller, answer);
}

// ---- Buying

int64_t StarCoinIndex(Caller& caller) {
    // Star coins are one kind of point, and the table decides which index they have. Payment and
    // balance both need it, so a missing row is refused.
    const auto starCoin = caller.Tables.Rows<MonetaryPointCSVData>().First(
        [](const MonetaryPointCSVData& point) { return point.PointType == MonetaryPointType::StarCoin; });
    Require(starCoin, ResultCode::InvalidCsvIndex);
    return starCoin->Index;
}

// Adverts are watched, and a fam's tickets are for its own store.
void Pay(Caller& caller, StoreProductPriceType priceType, int64_t price) {
    const Refusal tooLittle = PurchaseResult::TooLittleMoney;
    if (priceType == StoreProductPriceType::Ruby) return void(Bag(caller).Pay(MonetaryType::Ruby, price, tooLittle));
    if (priceType == StoreProductPriceType::Gold) return void(Bag(caller).Pay(MonetaryType::Den, price, tooLittle));
    // Whatever is neither rubies nor gold must be star coins here. Products for adverts are
    // refused by this line, so Buy can't hand them out without a watched advert.
    Require(priceType == StoreProductPriceType::StarCoin, PurchaseResult::WrongPriceType);
    Bag(caller).Take(ObtainType::Monetary_Point, StarCoinIndex(caller), price, tooLittle);
}

std::vector<MonetaryInfo> Wallet(Caller& caller) {
    // Payments of 0 serve to read the two balances.
    return {Bag(caller).Pay(MonetaryType::Ruby, 0), Bag(caller).Pay(MonetaryType::Den, 0)};
}

struct Order {
    StoreProductType Type;
    int TableIndex;
    int Count = 1;
    bool IsServerLimited = false; // asked for in the way that counts the stock
};

// Whether he may have it, whatever it costs.
Product Check(Caller& caller, const Order& order) {
    // Changes no count except to clear an outdated one, so Prepare can call it ahead of time and
    // Fetch can call it again.
    Product product = FindProduct(caller, order.Type, order.TableIndex);
    // A product with a common stock is sold only through the requests for server limits, and one
    // without it only through the others.
    Require(order.IsServerLimited == (product.LimitTotalCount > 0), ResultCode::InvalidParameter);
    // Without the lower bound a count of -1 would pass both limit tests below and make the price
    // negative.
    Require(order.Count >= 1 && order.Count <= product.MostAtOnce, PurchaseResult::WrongCount);
    const StoreLimitInfo left =
        LimitOf(caller, order.Type, order.TableIndex, product.LimitType, product.LimitCount, product.LimitTotalCount);
    Require(!product.IsLimited || order.Count <= left.RemainCount, PurchaseResult::LimitReached);
    Require(product.LimitTotalCount == 0 || order.Count <= left.ServerRemainCount, PurchaseResult::SoldOut);
    return product;
}

// Hands over what has been paid for. All answers to purchases have these fields.
template <class Answer> void Deliver(Caller& caller, const Order& order, const Product& product, Answer& answer) {
    ProductCount& bought = Bought(caller, order.Type, order.TableIndex, product.LimitType);
    // Has to be worked out before the count goes up, or the first bonus would never be given. A
    // first order of 1 brings 1 * 2 = 2 times the contents, and the next one 1 * 1 = 1.
    const int times = order.Count * (product.HasFirstBonus && bought.Count == 0 ? 2 : 1);
    bought.Count += order.Count;
    Sold(caller, order.Type, order.TableIndex).Count += order.Count;
    for (GiftItemInfo gift : product.Contents) {
        gift.ItemQty *= times;
        const int owned = Bag(caller).Count(gift.ObtainType, gift.ItemId);
        // The sum is made in 64 bits, so the test itself can't overflow: 2,147,483,000 owned and
        // 1,000 more make 2,147,484,000, which is above INT_MAX and refused.
        Require(int64_t{owned} + gift.ItemQty <= INT_MAX, PurchaseResult::LimitReached); // he couldn't keep it
        answer.ObtainList.push_back(Bag(caller).Grant(gift));
    }
    // A ruby product brings the same VIP points whatever its size, while the mission counts the
    // rubies that were granted.
    if (order.Type == StoreProductType::Ruby) {
        AddVipPoints(caller, VipPointsForRubies);
        for (const GiftItemInfo& rubies : answer.ObtainList)
            Missions::Count(caller, {MissionType::ChargeRuby, rubies.ItemQty});
    }
    answer.StoreProductType = order.Type;
    answer.TableIndex = order.TableIndex;
    // Progress moves on only now, after the contents were granted. Events keeps it for its own
    // packages, and StorePackages for daily packages and relays; for plain goods the latter just
    // fills in the result.
    if (order.Type == StoreProductType::EventPayMission)
        Events::OpenPackage(caller, order.TableIndex);
    else
        answer.StorePurchaseResult = StorePackages::Bought(caller, order.Type, order.TableIndex);
    // Read after the counts went up, so the client learns what is left now: a limit of 5 with 2
    // bought before and 1 in this order gives 2.
    if (product.IsLimited || product.LimitTotalCount > 0)
        answer.StoreLimitInfo = LimitOf(caller, order.Type, order.TableIndex, product.LimitType, product.LimitCount,
                                        product.LimitTotalCount);
}

template <class Answer> void Buy(Caller& caller, const Order& order, Answer& answer) {
    const Product product = Check(caller, order);
    // Star coin items have a request and an answer of their own. Without this line they could be
    // bought here as well, since Pay takes star coins too.
    Require(order.Type != StoreProductType::StarCoinItem, PurchaseResult::WrongPriceType);
    // The price is widened before it is multiplied, so a high price times the count doesn't
    // overflow an int. The discount applies to the whole sum.
    Pay(caller, product.PriceType, WithoutDiscount(int64_t{product.Price} * order.Count, product.SalePer));
    Deliver(caller, order, product, answer);
    answer.WalletInfo = Wallet(caller);
}

Order OrderOf(const auto& request, bool isServerLimited) {
    // Count keeps its default of 1, which the advert requests use; the paid requests set it
    // afterwards.
    return {.Type = request.StoreProductType, .TableIndex = request.TableIndex, .IsServerLimited = isServerLimited};
}

void PurchaseShopProduct(Caller& caller, const PurchaseShopProductReq& request, PurchaseShopProductRes& answer) {
    Order order = OrderOf(request, /*isServerLimited=*/false);
    order.Count = request.Count;
    Buy(caller, order, answer);
}
void PurchaseShopServerLimitProduct(Caller& caller, const PurchaseShopServerLimitProductReq& request,
                                    PurchaseShopServerLimitProductRes& answer) {
    Order order = OrderOf(request, /*isServerLimited=*/true);
    order.Count = request.Count;
    Buy(caller, order, answer);
}

// Its refusals have numbers of their own: there is none for the time of a sale.
Refusal ForStarCoins(Refusal refusal) {
    // Numbers above NotForSaleNow move down by one to close the gap, and the others stay as they
    // are. If NotForSaleNow were 8, then 7 would stay 7 and 10 would become 9.
    const bool isShifted = refusal.result > ResultNumber(PurchaseResult::NotForSaleNow);
    return static_cast<PurchaseStarCoinShopResult>(refusal.result - (isShifted ? 1 : 0));
}

void PurchaseStarCoinShop(Caller& caller, const PurchaseStarCoinShopReq& request, PurchaseStarCoinShopRes& answer) {
    const Order order{.Type = request.StoreProductType, .TableIndex = request.TableIndex, .Count = request.Count};
    // Stands before the try block, so that ForStarCoins doesn't renumber this refusal.
    Require(order.Type == StoreProductType::StarCoinItem, ResultCode::InvalidParameter);
    try {
        const Product product = Check(caller, order);
        Require(product.PriceType == StoreProductPriceType::StarCoin, PurchaseResult::WrongPriceType);
        Pay(caller, product.PriceType, int64_t{product.Price} * order.Count);
        Deliver(caller, order, product, answer);
    } catch (const Refusal& refusal) {
        throw ForStarCoins(refusal);
    }
    // The balance is read after the payment and the delivery, so it is the new one.
    const int64_t starCoin = StarCoinIndex(caller);
    answer.PointInfo = {.Index = starCoin, .Amount = Bag(caller).Count(ObtainType::Monetary_Point, starCoin)};
}

// For a time: rooms' skins. Each longer time costs more, and for good as much as for a day.
void PurchaseShopPeriodProduct(Caller& caller, const PurchaseShopPeriodProductReq& request,
                               PurchaseShopPeriodProductRes& answer) {
    struct Period {
        int Price, Days;
    };
    // Price is a factor on the price in the row. At a row price of 100 and without a sale, three
    // days cost 200 and last 3 * 1440 = 4320 minutes, while Infinity costs 100 and passes a period
    // of 0.
    static const std::map<ItemPeriodType, Period> periods = {{ItemPeriodType::Day1, {1, 1}},
                                                             {ItemPeriodType::Day3, {2, 3}},
                                                             {ItemPeriodType::Day7, {3, 7}},
                                                             {ItemPeriodType::Infinity, {1, 0}}};
    const auto period = periods.find(request.Period);
    Require(period != periods.end() && request.GiftTargetUsers.empty(), ResultCode::InvalidParameter);
    const auto row = Find<StoreItemPeriodCSVData>(caller, request.TableIndex);
    // Tested before the payment, so nobody is charged for something the bag calls useless.
    Require(!Bag(caller).IsUseless(row->ObtainType, row->ObtainId), PurchaseResult::LimitReached);
    Pay(caller, row->PriceType, WithoutDiscount(int64_t{row->Price} * period->second.Price, SaleNow(caller, *row)));
    constexpr int MinutesOfDay = 24 * 60;
    answer.ObtainList = {Bag(caller).Grant(row->ObtainType, row->ObtainId, 1, period->second.Days * MinutesOfDay)};
    answer.StoreProductType = request.StoreProductType;
    answer.TableIndex = request.TableIndex;
    answer.StorePurchaseResult = {.Type = request.StoreProductType, .Data = "{}"};
    answer.WalletInfo = Wallet(caller);
}

// ---- For adverts: first it is said that one was watched, and then the product is fetched

void Prepare(Caller& caller, const Order& order) {
    const Product product = Check(caller, order);
    Require(product.PriceType == StoreProductPriceType::Ad, PurchaseResult::WrongPriceType);
    // The waiting time is tested only here. Fetch doesn't look at it again but relies on the entry
    // that is left below.
    const bool mustWait = std::ranges::any_of(AdvertsOf(caller), [&](const StoreAdInfo& advert) {
        return IsOf(advert, order.Type, order.TableIndex) && caller.Now().ticks < advert.AvailableAdTicks;
    });
    Require(!mustWait, PreparePurchaseAdResult::AdvertTooEarly);
    // Replaces whatever was there: a user who prepares a second product before fetching the first
    // can no longer fetch the first.
    caller.Own<ShopPurchases>().WatchedAdverts = {{order.Type, order.TableIndex}};
}

template <class Answer> void Fetch(Caller& caller, const Order& order, Answer& answer) {
    // The limits are tested again, because other purchases may have used them up since Prepare. A
    // refusal at this point leaves the watched advert in place.
    const Product product = Check(caller, order);
    ShopPurchases& own = caller.Own<ShopPurchases>();
    auto isThis = [&](const StoreAdInfo& advert) { return IsOf(advert, order.Type, order.TableIndex); };
    // Removing the entry takes the place of a payment: one watched advert gives one delivery, and
    // a second fetch finds nothing to erase. Prepare has already made sure that the product is
    // sold for adverts.
    Require(std::erase_if(own.WatchedAdverts, isThis) > 0, ResultCode::StoreNotEnoughAd);
    Deliver(caller, order, product, answer);
    answer.StoreAdInfo = {.StoreProductType = order.Type,
                          .TableIndex = order.TableIndex,
                          .AvailableAdTicks = caller.Now().AddMinutes(product.AdCoolTime_Min).ticks};
    // The old waiting time goes first, so that a product keeps a single entry. With a cool time of
    // 30 minutes, a fetch at 12:00 allows the next advert at 12:30.
    std::erase_if(own.Adverts, isThis);
    own.Adverts.push_back(answer.StoreAdInfo);
    answer.WalletInfo = Wallet(caller);
}

void PrepareAd(Caller& caller, const PreparePurchaseAdShopProductReq& request, PreparePurchaseAdShopProductRes&) {
    Prepare(caller, OrderOf(request, /*isServerLimited=*/false));
}
void PrepareServerLimitAd(Caller& caller, const PreparePurchaseAdShopServerLimitProductReq& request,
                          PreparePurchaseAdShopServerLimitProductRes&) {
    Prepare(caller, OrderOf(request, /*isServerLimited=*/true));
}
void PurchaseAd(Caller& caller, const PurchaseAdShopProductReq& request, PurchaseAdShopProductRes& answer) {
    Fetch(caller, OrderOf(request, /*isServerLimited=*/false), answer);
}
void PurchaseServerLimitAd(Caller& caller, const PurchaseAdShopServerLimitProductReq& request,
                           PurchaseAdShopServerLimitProductRes& answer) {
    Fetch(caller, OrderOf(request, /*isServerLimited=*/true), answer);
}

const Answers answers(&EnterStore, &GetStoreLimitInfo, &PurchaseShopProduct, &PurchaseShopServerLimitProduct,
                      &PurchaseStarCoinShop, &PurchaseShopPeriodProduct, &PrepareAd, &PrepareServerLimitAd, &PurchaseAd,
                      &PurchaseServerLimitAd);

} // namespace
