/*
 * Reckons the price of a costume, the discount of a coupon and the points for a purchase. The
 * constructor turns the badge and sale tables into maps; PriceOf looks into them, takes the price
 * for the period and lowers it by the matching sale. DiscountOn builds on PriceOf, so a coupon
 * works on prices after the sale. Products are formed in 64 bits and clamped to the range from 0
 * to the largest int.
 */
#include "client/mall/MallPrices.h"

#include <cmath>
#include <limits>

using enum ShoppingMallUtility::PeriodType;

static constexpr float BestPriceRate = 1.5f; // what everybody wants costs more

static int ToAmount(int64_t amount) {
    return static_cast<int>(std::clamp<int64_t>(amount, 0, std::numeric_limits<int>::max()));
}

// Of each the first row counts.
MallPrices::MallPrices(const CSVList<CostumeStoreBadgeCSVData>& badges, const CSVList<CostumeStoreSaleCSVData>& sales) {
    // Rows with None or x aren't stored, so a later row with another badge can still count for the
    // same costume.
    for (TableRow<CostumeStoreBadgeCSVData> row : badges)
        if (row->BadgeType != Badge::None && row->BadgeType != Badge::x)
            _badges.emplace(row->_costumeIndex, row->BadgeType);
    for (TableRow<CostumeStoreSaleCSVData> row : sales)
        _sales.emplace(std::pair(row->CostumeGradeType, row->TargetType), row);
}

MallPrices::Badge MallPrices::BadgeOf(int64_t costumeIndex) const {
    auto found = _badges.find(costumeIndex);
    return found == _badges.end() ? Badge::None : found->second;
}

// A badge goes before the slot and keeps its number as the target. A slot's number is added to
// that of Best, so slot 1 becomes Best + 1. The order of these enums must therefore stay in step.
MallPrices::SaleTarget MallPrices::TargetOf(CostumeSlotType slot, Badge badge) {
    if (badge != Badge::None && badge != Badge::x) return static_cast<SaleTarget>(badge);
    if (slot == CostumeSlotType::None) return SaleTarget::None;
    return static_cast<SaleTarget>(static_cast<int>(slot) + static_cast<int>(SaleTarget::Best)); // slots follow badges
}

TableRow<CostumeStoreSaleCSVData> MallPrices::SaleOf(const CostumeCSVData& costume) const {
    const SaleTarget target = TargetOf(costume.CostumeSlot, BadgeOf(costume.Index));
    auto found = _sales.find({costume.CostumeGrade, target});
    // A costume without a target has no sale, even if the table held a row for None.
    return found == _sales.end() || target == SaleTarget::None ? nullptr : found->second;
}

int MallPrices::PriceOf(const CostumeCSVData& costume, Period period) const {
    const int price = PriceBeforeSale(costume.Price, period, BadgeOf(costume.Index));
    TableRow<CostumeStoreSaleCSVData> sale = SaleOf(costume);
    // The reduction is rounded down: 10 percent of 999 takes off 99 and leaves 900.
    return sale && sale->SaleValue > 0 ? ToAmount(price - int64_t{price} * sale->SaleValue / 100) : price;
}

// sum holds the lines that the coupon covers, reducible only those whose sale type it accepts.
// With lines of 3000 and 2000, the second on a sale that it doesn't accept, 5000 is held against
// the least purchase but the discount is reckoned from 3000. Nothing reducible means no discount.
std::optional<int> MallPrices::DiscountOn(std::span<const Line> lines, const ItemShoppingMallCouponCSVData& coupon,
                                          ShoppingMallGradeType buyersGrade) const {
    if (!coupon.IsValidShoppingMallGrade(buyersGrade)) return {};
    int64_t sum = 0, reducible = 0; // what is on sale counts for the least purchase only
    for (const Line& line : lines) {
        const CostumeCSVData& costume = *line.Costume;
        if (!coupon.IsValidTargetPriceType(costume.PriceType) || !coupon.IsValidCostumeGrade(costume.CostumeGrade))
            continue;
        const int price = PriceOf(costume, line.Period);
        TableRow<CostumeStoreSaleCSVData> sale = SaleOf(costume);
        sum += price;
        if (coupon.IsValidSale(sale ? sale->SaleType : ShoppingMallUtility::EventSaleType::None)) reducible += price;
    }
    if (reducible <= 0 || sum < coupon.MinConditionBuyPrice) return {};
    return ToAmount(coupon.GetDiscountPrice(coupon.TargetPriceType(), reducible));
}

// Longer periods cost fewer weeks than they last: a weekly price of 1000 gives 3000 for 30 days
// and 10000 for 90 days or without end. With the best badge, 3000 becomes 4500.
int MallPrices::PriceBeforeSale(int price, Period period, Badge badge) {
    const int weeks = period == Day30 ? 3 : period == Day90 || period == Infinity ? 10 : 1;
    const int64_t ofPeriod = int64_t{price} * weeks;
    if (badge != Badge::best) return ToAmount(ofPeriod);
    return ToAmount(static_cast<int64_t>(static_cast<float>(ofPeriod) * BestPriceRate));
}

std::vector<MallPrices::Period> MallPrices::PeriodsFor(Badge badge) {
    return badge == Badge::hot ? std::vector{Infinity} : std::vector{Day7, Day30, Infinity};
}

// Rounds down twice, first the base and then the bonus. A rate of 0.05 on a price of 1990 gives
// 99, a bonus of 0.1 adds 9, and the result is 108. Money other than Den and Ruby earns nothing.
int MallPrices::PointsFor(const ShoppingMallGradeSaveCSVData& save, MonetaryType money, int price, float gradeBonus) {
    const float rate = money == MonetaryType::Den    ? save.BaseDenRate
                       : money == MonetaryType::Ruby ? save.BaseRubyRate
                                                     : 0;
    const float base = std::floor(rate * static_cast<float>(price));
    return ToAmount(static_cast<int64_t>(base) + static_cast<int64_t>(std::floor(gradeBonus * base)));
}
