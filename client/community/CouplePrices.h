#pragma once

#include "client/data/tables/CoupleTables.h"

#include <span>

// Badges, sales and prices in the couple store. The game and its servers reckon alike, each with tables of its own.
class CouplePrices {
public:
    using Badge = ShoppingMallUtility::BadgeType;
    using Period = ShoppingMallUtility::PeriodType;
    using Line = std::pair<TableRow<Couple_CostumeCSVData>, Period>;

    CouplePrices(CSVList<CoupleStoreBadgeMasterCSVData> badges, CSVList<CoupleStoreSaleCSVData> sales)
        : _badges(std::move(badges)), _sales(std::move(sales)) {}

    Badge BadgeOf(int64_t costumeIndex) const;                                           // the first one that it has
    TableRow<CoupleStoreSaleCSVData> SaleOf(const Couple_CostumeCSVData& costume) const; // may be none
    int PriceOf(const Couple_CostumeCSVData& costume, Period period) const;              // that is paid
    // What a coupon takes off the sum; none when it isn't valid for such a purchase.
    std::optional<int> DiscountOn(std::span<const Line> lines, const ItemShoppingMallCouponCSVData& coupon) const;

    static int PriceBeforeSale(int price, Period period, Badge badge); // from the price of a week
    static std::vector<Period> PeriodsFor(Badge badge);                // for which it is sold

private:
    CSVList<CoupleStoreBadgeMasterCSVData> _badges;
    CSVList<CoupleStoreSaleCSVData> _sales;
};
