/*
 * Works out prices, points, tickets and coupons of the costume mall and turns periods, sort orders
 * and remaining times into texts. The sums themselves are left to MallPrices; the functions here
 * fetch the rows and the player's grade that it needs and settle the cases in which something is
 * missing. Tickets of both kinds of costume share one check, which differs only in the test that
 * is passed to it. Coupons and remaining times depend on what NetDataManager holds, the player's
 * current grade and the server's time.
 */
#include "client/mall/ShoppingMallUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/net/NetDataManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

namespace ShoppingMallUtility {

// ToStringSortLanguage builds language keys from these names, so a renamed value looks for another
// text.
DESCRIBE_ENUM(CostumeSortType, None, Normal, Ruby_High, Ruby_Low, Den_High, Den_Low, Max)

int GetItemPrice(int price, PeriodType periodType, BadgeType badge) {
    return MallPrices::PriceBeforeSale(price, periodType, badge);
}
int GetItemSalePrice(const CostumeCSVData& costumeTableData, PeriodType periodType) {
    return ShoppingMallProductUtility::Prices().PriceOf(costumeTableData, periodType);
}

std::vector<PeriodType> GetDefaultCostumePeriodTypes(BadgeType badge, bool isReverse) {
    std::vector<PeriodType> periods = MallPrices::PeriodsFor(badge);
    // The dropdown of the cart asks for the reversed order both to show the periods and to read
    // the chosen index.
    if (isReverse) std::ranges::reverse(periods);
    return periods;
}

TableRow<MonetaryPointCSVData> GetPointTableData(SavePointType savePointType) {
    // An empty row stands for no points: GetSavePoint then returns 0.
    if (savePointType != SavePointType::ShoppingMallPoint) return {};
    return MonetaryUtility::GetTableData(MonetaryPointType::ShoppingPoint);
}

int GetSavePoint(CostumeShopType costumeGradeType, SavePointType savePointType, MonetaryType priceType, int buyPrice,
                 int64_t benefitGroupId, ShoppingMallGradeType shoppingMallGradeType) {
    using namespace ShoppingMallGradeUtility;
    TableRow<MonetaryPointCSVData> point = GetPointTableData(savePointType);
    // Checked before the save row is looked up, since that needs the point's ObtainType and Index.
    if (!point || costumeGradeType == CostumeShopType::None || priceType == MonetaryType::None) return 0;
    TableRow<ShoppingMallGradeSaveCSVData> save = GetSaveTableData(costumeGradeType, point->ObtainType, point->Index);
    if (!save) return 0;
    // The save row belongs to the costume's grade, the extra rate to the player's grade and
    // benefit group. Both are looked up for the same kind of point.
    return MallPrices::PointsFor(
        *save, priceType, buyPrice,
        GetBenefitItemSaveRate(benefitGroupId, shoppingMallGradeType, point->ObtainType, point->Index));
}

int GetItemSaveHeart(CostumeShopType costumeGradeType, MonetaryType priceType, int buyPrice, int64_t benefitId,
                     ShoppingMallGradeType shoppingMallGradeType) {
    return GetSavePoint(costumeGradeType, ShoppingMallGradeUtility::GetSavePointType(costumeGradeType), priceType,
                        buyPrice, benefitId, shoppingMallGradeType);
}

// ---- Tickets and coupons

static bool CheckTicket(const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg,
                        const std::function<bool(const ItemShoppingMallTicketCSVData&)>& fits) {
    // Gives false in each case, so that a check can return it directly; useErrorMsg only decides
    // whether the player is told.
    auto refuse = [&](const char* languageKey) {
        if (useErrorMsg) SnackMessageUtility::SetSnackMessage(GetDescription(languageKey));
        return false;
    };
    // Expiry comes first, so an expired ticket that doesn't fit either is reported as expired.
    if (!ownTicket->CheckExpireTime()) return refuse("notice_pop_shopping_updated_costumeticket_period_end");
    auto ticket = ownTicket->GetTableData<ItemShoppingMallTicketCSVData>();
    // A ticket without a table row gets the same message as one that doesn't fit.
    return (ticket && fits(*ticket)) || refuse("msg_snack_costumeticket_clear");
}

bool IsValidCostumeTicket(const TableRow<CostumeCSVData>& targetItem, PeriodType targetPeriod,
                          const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg) {
    // Without a costume or a ticket the answer is false with no message, even when useErrorMsg is
    // set.
    if (!targetItem || !ownTicket) return false;
    return CheckTicket(ownTicket, useErrorMsg, [&](const ItemShoppingMallTicketCSVData& ticket) {
        return ticket.IsValidTicket(targetItem->CostumeGrade, targetItem->CostumeSlot, targetPeriod);
    });
}

bool IsValidCostumeTicket(const TableRow<Couple_CostumeCSVData>& targetItem, PeriodType targetPeriod,
                          const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg) {
    if (!targetItem || !ownTicket) return false;
    return CheckTicket(ownTicket, useErrorMsg, [&](const ItemShoppingMallTicketCSVData& ticket) {
        // The row's own grade and slot play no part here: a couple costume is tested as grade
        // Couple, with the period.
        return ticket.IsValidTicket(CostumeShopType::Couple, targetPeriod);
    });
}

static ShoppingMallGradeType PlayersGrade() { return NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade; }

bool IsValidCoupon(std::span<const SelectedItem> selectItemList, const Shared<OwnObtainItemInfo>& ownCoupon,
                   int& discountValue) {
    // Set before the first return, so a refused coupon leaves 0 and not the caller's old value.
    discountValue = 0;
    if (!ownCoupon || !ownCoupon->CheckExpireTime()) return false;
    auto coupon = ownCoupon->GetTableData<ItemShoppingMallCouponCSVData>();
    if (!coupon) return false;
    std::optional<int> discount =
        ShoppingMallProductUtility::Prices().DiscountOn(selectItemList, *coupon, PlayersGrade());
    discountValue = discount.value_or(0);
    // Validity is whether there is a discount, not its size: one of 0 would still count as valid.
    return discount.has_value();
}

bool IsValidCouponToCostumeGrade(const TableRow<ItemShoppingMallCouponCSVData>& couponTableData,
                                 const TableRow<CostumeCSVData>& costumeTableData) {
    // The two rows are tested first because the conditions after them read through both. A costume
    // that isn't on sale is tested with EventSaleType::None.
    return couponTableData && costumeTableData &&
           couponTableData->IsValidTargetPriceType(costumeTableData->PriceType) &&
           couponTableData->IsValidCostumeGrade(costumeTableData->CostumeGrade) &&
           couponTableData->IsValidShoppingMallGrade(PlayersGrade()) &&
           couponTableData->IsValidSale(ShoppingMallProductUtility::GetSaleType_Costume(*costumeTableData));
}

// ---- Texts

std::string ToStringPeriodLanguage(PeriodType periodType) {
    // Values outside the periods on offer have no language key and show their enum name instead.
    if (periodType == PeriodType::None || periodType > PeriodType::Infinity) return EnumName(periodType);
    // The keys count from one less than the enum: a period with the value 1 reads
    // shopping_period_0.
    const std::string key = "shopping_period_" + std::to_string(static_cast<int>(periodType) - 1);
    return GetDescription(key);
}

std::string ToStringSortLanguage(CostumeSortType sortType) {
    const std::string key = "couplestore_sort_" + EnumName(sortType);
    return GetDescription(key);
}

std::vector<std::string> SortTexts() {
    std::vector<std::string> texts;
    // None and Max are left out, which gives five texts. Normal has the value 1 and lands at
    // position 0, so a position in the list is the sort type minus 1.
    for (int sort = static_cast<int>(CostumeSortType::Normal); sort < static_cast<int>(CostumeSortType::Max); ++sort)
        texts.push_back(ToStringSortLanguage(static_cast<CostumeSortType>(sort)));
    return texts;
}

// Measured against the server's time, not the device's; it is negative once toDt has passed.
TimeSpan RemaindTime(DateTime toDt) { return toDt - NetDataManager::ServerTime(); }

std::string ToStringRemaindTime(TimeSpan remaindtime, bool isInfinity) {
    // Must come first, as the time span of something permanent needn't mean anything.
    if (isInfinity) return GetDescription("costume_period_permanent");
    if (remaindtime <= TimeSpan()) return GetDescription("costume_period_expired");
    // Each unit is tried only when the larger ones are 0, and the rest is dropped: 2 days and 5
    // hours show as 2 days, 45 seconds as under a minute.
    if (int days = remaindtime.Days()) return GetDescriptionFormat("costume_period_day", days);
    if (int hours = remaindtime.Hours()) return GetDescriptionFormat("costume_period_hour", hours);
    if (int minutes = remaindtime.Minutes()) return GetDescriptionFormat("costume_period_minute", minutes);
    return GetDescription("period_minute_under");
}

std::string ToStringRemaindTime(DateTime toDt, bool isInfinity) {
    return ToStringRemaindTime(RemaindTime(toDt), isInfinity);
}

} // namespace ShoppingMallUtility
