#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/ShoppingMallTables.h"

#include <map>
#include <optional>
#include <span>
#include <unordered_map>

// Badges, sales and prices in the costume mall. The game and its servers reckon alike, each with tables of its own.
class MallPrices {
public:
    using Badge = ShoppingMallUtility::BadgeType;
    using Period = ShoppingMallUtility::PeriodType;
    using SaleTarget = ShoppingMallUtility::EventCostumeSaleTargetType;

    struct Line { // of a purchase
        TableRow<CostumeCSVData> Costume;
        ShoppingMallUtility::PeriodType Period{};
    };

    MallPrices() = default;
    MallPrices(const CSVList<CostumeStoreBadgeCSVData>& badges, const CSVList<CostumeStoreSaleCSVData>& sales);

    Badge BadgeOf(int64_t costumeIndex) const; // the first one that it has
    TableRow<CostumeStoreSaleCSVData> SaleOf(const CostumeCSVData& costume) const;
    int PriceOf(const CostumeCSVData& costume, Period period) const; // that is paid
    // What a coupon takes off the sum; none when it isn't valid for such a purchase.
    std::optional<int> DiscountOn(std::span<const Line> lines, const ItemShoppingMallCouponCSVData& coupon,
                                  ShoppingMallGradeType buyersGrade) const;

    static int PriceBeforeSale(int price, Period period, Badge badge); // from the price of a week
    static std::vector<Period> PeriodsFor(Badge badge);                // for which it is sold
    // A sale is for the costumes with a badge or, without one, for those of a slot.
    static SaleTarget TargetOf(CostumeSlotType slot, Badge badge);
    static int PointsFor(const ShoppingMallGradeSaveCSVData& save, MonetaryType money, int price, float gradeBonus);

private:
    std::unordered_map<int64_t, Badge> _badges;
    std::map<std::pair<CostumeShopType, SaleTarget>, TableRow<CostumeStoreSaleCSVData>> _sales;
};
