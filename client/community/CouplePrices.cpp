/*
 * Reckons prices in the couple store from the badge and sale tables it was given. The price of a
 * week is scaled by period and badge, then lowered by the first sale that fits both the costume's
 * kind and its badge. A coupon is measured against the sum of prices after such sales.
 */
#include "client/community/CouplePrices.h"

#include <climits>

CouplePrices::Badge CouplePrices::BadgeOf(int64_t costumeIndex) const {
    auto badge = _badges.First([costumeIndex](const CoupleStoreBadgeMasterCSVData& row) {
        // Rows with the badge None are passed over, so a later row can still give the costume its
        // badge.
        return row._coupleCostumeId == costumeIndex && row.BadgeType != Badge::None;
    });
    return badge ? badge->BadgeType : Badge::None;
}

TableRow<CoupleStoreSaleCSVData> CouplePrices::SaleOf(const Couple_CostumeCSVData& costume) const {
    // The badge is looked up once, as the lambda is made. A costume without a badge fits only
    // sales whose badge is None.
    return _sales.First([&costume, badge = BadgeOf(costume.Index)](const CoupleStoreSaleCSVData& sale) {
        return sale.CoupleCostumeSlotType == costume.CoupleCostumeSlotType && sale.BadgeType == badge;
    });
}

int CouplePrices::PriceBeforeSale(int price, Period period, Badge badge) {
    constexpr float BestPriceRate = 1.5f;
    // 64 bits keep the product from overflowing before the clamp below. At 1000 a week, Day30
    // makes 3000, and the badge best raises that to 4500.
    int64_t sum = int64_t{price} * (period == Period::Infinity ? 10 : period == Period::Day30 ? 3 : 1);
    if (badge == Badge::best) sum = static_cast<int64_t>(static_cast<float>(sum) * BestPriceRate);
    return static_cast<int>(std::clamp<int64_t>(sum, INT_MIN, INT_MAX));
}

int CouplePrices::PriceOf(const Couple_CostumeCSVData& costume, Period period) const {
    const int64_t price = PriceBeforeSale(costume.Price, period, BadgeOf(costume.Index));
    const TableRow<CoupleStoreSaleCSVData> sale = SaleOf(costume);
    if (!sale || sale->SaleValue < 1) return static_cast<int>(price);
    // At 3000, a sale of 20 takes off 600 and leaves 2400. A sale of more than 100 ends at 0 and
    // not below.
    return static_cast<int>(std::max<int64_t>(0, price - std::abs(price * sale->SaleValue / 100)));
}

std::optional<int> CouplePrices::DiscountOn(std::span<const Line> lines,
                                            const ItemShoppingMallCouponCSVData& coupon) const {
    if (coupon.CouponType != ItemShopCouponType::Couple) return {};
    const MonetaryType money = coupon.TargetPriceType();
    int64_t sum = 0;
    // Costumes priced in other money add nothing to the sum, but they don't make the coupon
    // invalid either.
    for (const auto& [costume, period] : lines)
        if (costume->PriceType == money) sum += PriceOf(*costume, period);
    if (sum <= 0 || sum < coupon.MinConditionBuyPrice) return {};
    return static_cast<int>(coupon.GetDiscountPrice(money, sum));
}

std::vector<CouplePrices::Period> CouplePrices::PeriodsFor(Badge badge) {
    if (badge == Badge::hot) return {Period::Infinity};
    return {Period::Day7, Period::Day30, Period::Infinity};
}
