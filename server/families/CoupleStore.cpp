// The couple store: what a couple buys there belongs to both, and both wear the same.
#include "client/community/CouplePrices.h"
#include "protocol/Avatar.h"
#include "protocol/ShoppingMall.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Couples.h"

using namespace Messages;

namespace {

// Kept per player through caller.Own, so partners fill separate carts even though what they buy is
// shared. It holds costume ids alone, without period or price; those are chosen and tested again
// when a purchase comes in.
struct CoupleCart {
    RECORD(CoupleCart)
    std::vector<int64_t> Costumes;
};
DESCRIBE(CoupleCart, Costumes)

const CoupleInfo& CoupleOf(Caller& caller, Refusal single) {
    // The caller passes the refusal because each request has its own result enum. The reference
    // points into the caller's account: Enter and Buy copy from it, while Wear uses it at once.
    const GetPlayerDataRes& player = caller.Account().Player;
    Require(player.HasCoupleData, single);
    return player.CoupleInfo;
}

// Changes with what the couple wears: who tried things on beside an older outfit has to look again.
std::vector<uint8_t> HashOf(const CoupleInfo& couple) {
    // The leading 1 keeps the hash from being empty when nothing is worn. Each costume then adds
    // its low 32 bits, lowest byte first: costume 258 gives 2, 1, 0, 0, so the whole is 1, 2, 1,
    // 0, 0. The order of Equips counts too: the same costumes in another order give another hash.
    std::vector<uint8_t> hash{1};
    for (int64_t costume : couple.Equips)
        for (int shift = 0; shift < 32; shift += 8) hash.push_back(static_cast<uint8_t>(costume >> shift));
    return hash;
}

std::vector<CostumeInfo> CostumesOf(Caller& caller) {
    // Works on a copy, so dropping the other costume types leaves the player's own list as it is.
    std::vector<CostumeInfo> costumes = caller.Account().Player.OwnedCostumes;
    std::erase_if(costumes,
                  [](const CostumeInfo& costume) { return costume.CostumeSimple.Type != ObtainType::Couple_Costume; });
    return costumes;
}

void Enter(Caller& caller, const CoupleShopEnterReq&, CoupleShopEnterRes& answer) {
    answer.Couple = CoupleOf(caller, CoupleShopEnterResult::NoCouple);
    // Must follow the line above, because the hash is made from the Equips just copied. Wear
    // expects this value back.
    answer.Couple.Hash = HashOf(answer.Couple);
    for (int64_t member : answer.Couple.Members) answer.Members.push_back(Couples::MemberOf(caller.World, member));
    answer.CoupleCostumes = CostumesOf(caller);
    answer.CartInfos = caller.Own<CoupleCart>().Costumes;
}

// ---- Buying

using Result = CoupleCostumeBuyResult;
using Period = CouplePrices::Period;

int MinutesOf(Period period) {
    constexpr int Day = 24 * 60;
    // The result is in minutes: Day30 gives 30 * 1440 = 43200. Every period other than Infinity
    // and Day30 counts as seven days, 10080 minutes, so LinesOf has to refuse unknown periods
    // beforehand.
    return period == Period::Infinity ? Bag::ForGood : (period == Period::Day30 ? 30 : 7) * Day;
}

CouplePrices PricesOf(Caller& caller) {
    return {caller.Tables.Rows<CoupleStoreBadgeMasterCSVData>(), caller.Tables.Rows<CoupleStoreSaleCSVData>()};
}

std::vector<CouplePrices::Line> LinesOf(Caller& caller, const CoupleCostumeBuyReq& request) {
    const CouplePrices prices = PricesOf(caller);
    std::vector<CouplePrices::Line> lines;
    // Turns each wish into a table row and a period, and refuses the whole request at the first
    // wish that fails. Nothing is paid or granted yet.
    for (const BuyCostume& wish : request.BuyCostumes) {
        auto costume = caller.Tables.Find<Couple_CostumeCSVData>(wish.Index);
        Require(costume && costume->IsStoreView(), Result::NotSold);
        const auto period = static_cast<Period>(wish.Period);
        // The period arrives as a plain number and is cast unchecked. Looking for it among the
        // periods that the costume's badge allows also refuses numbers that name no period.
        Require(std::ranges::count(CouplePrices::PeriodsFor(prices.BadgeOf(wish.Index)), period), Result::NotSold);
        const auto sale = prices.SaleOf(*costume);
        // The client says whether it showed a sale. If that differs from the sale found now, the
        // player would pay another price than the one he saw, so the purchase stops.
        Require(wish.Sale == (sale && sale->SaleValue > 0), Result::PriceChanged);
        // Compares the costume alone, so asking for one costume with two different periods is
        // refused as well.
        Require(!std::ranges::count(lines, costume, &CouplePrices::Line::first), ResultCode::InvalidParameter);
        lines.emplace_back(costume, period);
    }
    Require(!lines.empty(), ResultCode::InvalidParameter);
    return lines;
}

void TakeTicket(Caller& caller, const CoupleCostumeBuyReq& request, const std::vector<CouplePrices::Line>& lines) {
    auto ticket = caller.Tables.RowOf<ItemShoppingMallTicketCSVData>(request.TicketInfo);
    // A ticket stands for the whole price of one costume: two lines, or a coupon beside it, are
    // refused. The period must also fit the ticket, which is why the lines are worked out first.
    Require(ticket && lines.size() == 1 && !request.UseCoupon &&
                ticket->IsValidTicket(CostumeShopType::Couple, lines[0].second),
            Result::InvalidTicket);
    Bag(caller).Take(request.TicketInfo, 1, Result::Expired);
}

void PayFor(Caller& caller, const CoupleCostumeBuyReq& request, const std::vector<CouplePrices::Line>& lines) {
    const CouplePrices prices = PricesOf(caller);
    std::map<MonetaryType, int64_t> sums;
    // Costumes may be sold for different kinds of money, so the prices are added up by kind and
    // each kind is paid once.
    for (const auto& [costume, period] : lines) sums[costume->PriceType] += prices.PriceOf(*costume, period);
    if (request.UseCoupon) {
        auto coupon = caller.Tables.RowOf<ItemShoppingMallCouponCSVData>(request.CouponInfo);
        Require(coupon, Result::InvalidCoupon);
        const std::optional<int> discount = prices.DiscountOn(lines, *coupon);
        Require(discount, Result::InvalidCoupon);
        Bag(caller).Take(request.CouponInfo, 1, Result::Expired);
        // The coupon lowers only the sum in its own kind of money and never below zero: a sum of
        // 300 with a discount of 500 becomes 0, and the other 200 are lost. If no line has that
        // kind, the lookup adds it with 0.
        int64_t& sum = sums[coupon->TargetPriceType()];
        sum = std::max<int64_t>(0, sum - *discount);
    }
    for (const auto& [money, sum] : sums) Bag(caller).Pay(money, sum, Result::NotEnoughMoney);
}

void Buy(Caller& caller, const CoupleCostumeBuyReq& request, CoupleCostumeBuyRes& answer) {
    const CoupleInfo couple = CoupleOf(caller, Result::CoupleParted);
    const std::vector<CouplePrices::Line> lines = LinesOf(caller, request);
    Bag bag(caller);
    // Comes before any payment. One costume already owned for good stops the whole purchase, even
    // when the other lines could still be bought.
    for (const auto& [costume, period] : lines)
        if (bag.HasForGood(ObtainType::Couple_Costume, costume->Index)) { // the partner was faster
            // Returns with a result number where Require would refuse, so the answer can carry the
            // costumes he has by now.
            answer.Costumes = CostumesOf(caller);
            caller.Result = ResultNumber(Result::Owned);
            return;
        }
    if (request.UseTicket)
        TakeTicket(caller, request, lines);
    else
        PayFor(caller, request, lines);
    // One payment serves both members. Whoever has the costume for good is passed over, so a grant
    // for 7 or 30 days does not touch it.
    for (const auto& [costume, period] : lines)
        for (int64_t member : couple.Members)
            if (Bag theirs(caller.For(member)); !theirs.HasForGood(ObtainType::Couple_Costume, costume->Index))
                theirs.Grant(ObtainType::Couple_Costume, costume->Index, 1, MinutesOf(period));
    // Taken last, so that the payment and the grants are both behind it.
    RefreshInventoryInfo changes = bag.TakeChanges();
    answer.Monetaries = std::move(changes.MoneyList);
    answer.Costumes = std::move(changes.CostumeList);
    answer.ItemList = std::move(changes.ItemList);
}

void SetCart(Caller& caller, const SetCoupleShopCartsReq& request, SetCoupleShopCartsRes&) {
    constexpr size_t Most = 100;
    // Called for its refusal alone; the couple it returns is not needed.
    CoupleOf(caller, SetCoupleShopCartsResult::CoupleParted);
    Require(request.CostumeIds.size() <= Most, ResultCode::InvalidParameter);
    // Replaces the whole cart, so an empty list clears it. A hundred ids pass and 101 are refused;
    // the ids themselves are not looked up in the tables.
    caller.Own<CoupleCart>().Costumes = request.CostumeIds;
}

// ---- Wearing

void Wear(Caller& caller, const CoupleEquipCostumeReq& request, CoupleEquipCostumeRes& answer) {
    // The hash is made anew from what the couple wears now. If the partner has changed it since
    // this player looked, the two differ and his choice does not overwrite the newer outfit.
    Require(request.Hash == HashOf(CoupleOf(caller, CoupleCostumeResult::CoupleParted)),
            CoupleCostumeResult::HasChanged);
    std::vector<int64_t> worn;
    // Every part must be in the caller's own bag before anything changes. No parts at all is
    // allowed and leaves the couple wearing nothing.
    for (const CostumeSimple& part : request.EquipInfo.Parts) {
        Require(Bag(caller).Count(ObtainType::Couple_Costume, part.CostumeId) > 0, ResultCode::NotFound);
        worn.push_back(part.CostumeId);
    }
    // The list is copied, not moved, so the change gives the same outfit however often it is
    // applied. It refers to a local, so it has to run before Wear returns.
    Couples::Change(caller, [&worn](CoupleInfo& couple) { couple.Equips = worn; });
    answer.EquipStatus = request.EquipInfo;
}

const Answers answers(&Enter, &Buy, &SetCart, &Wear);

} // namespace
