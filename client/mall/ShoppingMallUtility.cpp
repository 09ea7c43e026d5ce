#include "client/mall/ShoppingMallUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/net/NetDataManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include <cmath>

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

namespace ShoppingMallUtility {

DESCRIBE_ENUM(SortType, None, Normal, Ruby_High, Ruby_Low, Den_High, Den_Low, Max)

static int ToAmount(int64_t amount) {
    return static_cast<int>(std::clamp<int64_t>(amount, 0, std::numeric_limits<int>::max()));
}

static int PeriodFactor(PeriodType periodType) {
    switch (periodType) {
    case PeriodType::Day30: return 3;
    case PeriodType::Day90:
    case PeriodType::Infinity: return 10;
    default: return 1;
    }
}

int GetItemPrice(int price, PeriodType periodType, BadgeType badge) {
    const int64_t ofPeriod = int64_t{price} * PeriodFactor(periodType);
    return ToAmount(badge == BadgeType::best ? static_cast<int64_t>(static_cast<float>(ofPeriod) * BestPriceRate)
                                                 : ofPeriod);
}

int GetItemSalePrice(const CostumeCSVData& costumeTableData, PeriodType periodType) {
    const int price = GetItemPrice(costumeTableData.Price, periodType,
                                   ShoppingMallProductUtility::GetCostumeBadge(costumeTableData.Index));
    const int sale = ShoppingMallProductUtility::GetSaleValue(costumeTableData);
    if (sale < 1) return price;
    return ToAmount(price - int64_t{price} * sale / 100);
}

std::vector<PeriodType> GetDefaultCostumePeriodTypes(BadgeType badge, bool isReverse) {
    using enum PeriodType;
    if (badge == BadgeType::hot) return {Infinity};
    return isReverse ? std::vector{Infinity, Day30, Day7} : std::vector{Day7, Day30, Infinity};
}

TableRow<MonetaryPointCSVData> GetPointTableData(SavePointType savePointType) {
    if (savePointType != SavePointType::ShoppingMallPoint) return {};
    return MonetaryUtility::GetTableData(MonetaryPointType::ShoppingPoint);
}

static float BaseRate(const TableRow<ShoppingMallGradeSaveCSVData>& save, MonetaryType priceType) {
    if (!save) return 0;
    if (priceType == MonetaryType::Den) return save->BaseDenRate;
    return priceType == MonetaryType::Ruby ? save->BaseRubyRate : 0;
}

int GetSavePoint(CostumeShopType costumeGradeType, SavePointType savePointType, MonetaryType priceType, int buyPrice,
                 int64_t benefitGroupId, ShoppingMallGradeType shoppingMallGradeType) {
    using namespace ShoppingMallGradeUtility;
    TableRow<MonetaryPointCSVData> point = GetPointTableData(savePointType);
    if (!point || costumeGradeType == CostumeShopType::None || priceType == MonetaryType::None) return 0;
    const float baseRate = BaseRate(GetSaveTableData(costumeGradeType, point->ObtainType, point->Index), priceType);
    const float bonusRate =
        GetBenefitItemSaveRate(benefitGroupId, shoppingMallGradeType, point->ObtainType, point->Index);
    const float base = std::floor(baseRate * static_cast<float>(buyPrice));
    return ToAmount(static_cast<int64_t>(base) + static_cast<int64_t>(std::floor(bonusRate * base)));
}

int GetItemSaveHeart(CostumeShopType costumeGradeType, MonetaryType priceType, int buyPrice, int64_t benefitId,
                     ShoppingMallGradeType shoppingMallGradeType) {
    return GetSavePoint(costumeGradeType, ShoppingMallGradeUtility::GetSavePointType(costumeGradeType), priceType,
                        buyPrice, benefitId, shoppingMallGradeType);
}

// ---- Tickets and coupons

static bool CheckTicket(const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg,
                        const std::function<bool(const ItemShoppingMallTicketCSVData&)>& fits) {
    auto refuse = [&](const char* languageKey) {
        if (useErrorMsg) SnackMessageUtility::SetSnackMessage(GetDescription(languageKey));
        return false;
    };
    if (!ownTicket->CheckExpireTime()) return refuse("notice_pop_shopping_updated_costumeticket_period_end");
    auto ticket = ownTicket->GetTableData<ItemShoppingMallTicketCSVData>();
    return (ticket && fits(*ticket)) || refuse("msg_snack_costumeticket_clear");
}

bool IsValidCostumeTicket(const TableRow<CostumeCSVData>& targetItem, PeriodType targetPeriod,
                          const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg) {
    if (!targetItem || !ownTicket) return false;
    return CheckTicket(ownTicket, useErrorMsg, [&](const ItemShoppingMallTicketCSVData& ticket) {
        return ticket.IsValidTicket(targetItem->CostumeGrade, targetItem->CostumeSlot, targetPeriod);
    });
}

bool IsValidCostumeTicket(const TableRow<Couple_CostumeCSVData>& targetItem, PeriodType targetPeriod,
                          const Shared<OwnObtainItemInfo>& ownTicket, bool useErrorMsg) {
    if (!targetItem || !ownTicket) return false;
    return CheckTicket(ownTicket, useErrorMsg, [&](const ItemShoppingMallTicketCSVData& ticket) {
        return ticket.IsValidTicket(CostumeShopType::Couple, targetPeriod);
    });
}

static ShoppingMallGradeType PlayersGrade() { return NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade; }

bool IsValidCoupon(std::span<const SelectedItem> selectItemList, const Shared<OwnObtainItemInfo>& ownCoupon,
                   int& discountValue) {
    discountValue = 0;
    if (!ownCoupon || !ownCoupon->CheckExpireTime()) return false;
    auto coupon = ownCoupon->GetTableData<ItemShoppingMallCouponCSVData>();
    if (!coupon || !coupon->IsValidShoppingMallGrade(PlayersGrade())) return false;

    int64_t sum = 0, reducible = 0; // what is on sale counts for the least purchase only
    for (const SelectedItem& item : selectItemList) {
        const CostumeCSVData& costume = *item.Costume;
        if (!coupon->IsValidTargetPriceType(costume.PriceType) || !coupon->IsValidCostumeGrade(costume.CostumeGrade))
            continue;
        const int price = GetItemSalePrice(costume, item.Period);
        sum += price;
        if (coupon->IsValidSale(ShoppingMallProductUtility::GetSaleType_Costume(costume))) reducible += price;
    }
    if (reducible <= 0 || sum < coupon->MinConditionBuyPrice) return false;
    discountValue = ToAmount(coupon->GetDiscountPrice(coupon->TargetPriceType(), reducible));
    return true;
}

bool IsValidCouponToCostumeGrade(const TableRow<ItemShoppingMallCouponCSVData>& couponTableData,
                                 const TableRow<CostumeCSVData>& costumeTableData) {
    return couponTableData && costumeTableData &&
           couponTableData->IsValidTargetPriceType(costumeTableData->PriceType) &&
           couponTableData->IsValidCostumeGrade(costumeTableData->CostumeGrade) &&
           couponTableData->IsValidShoppingMallGrade(PlayersGrade()) &&
           couponTableData->IsValidSale(ShoppingMallProductUtility::GetSaleType_Costume(*costumeTableData));
}

bool IsValidCartCoupon(const ItemShoppingMallCouponCSVData& couponTableData, int64_t totalPrice) {
    return PlayersGrade() >= couponTableData.MinConditionShoppingMallGrade &&
           totalPrice >= couponTableData.MinConditionBuyPrice;
}

// ---- Texts

std::string GetLanguage(SavePointType savePoint) {
    return savePoint == SavePointType::ShoppingMallPoint ? GetDescription("shoppingpoint_normal") : "";
}

std::string ToStringPeriodLanguage(PeriodType periodType) {
    if (periodType == PeriodType::None || periodType > PeriodType::Infinity) return EnumName(periodType);
    return GetDescription("shopping_period_" + std::to_string(static_cast<int>(periodType) - 1));
}

std::string ToStringSortLanguage(SortType sortType) { return GetDescription("couplestore_sort_" + EnumName(sortType)); }

TimeSpan RemaindTime(DateTime toDt) { return toDt - NetDataManager::ServerTime(); }

std::string ToStringRemaindTime(TimeSpan remaindtime, bool isInfinity) {
    if (isInfinity) return GetDescription("costume_period_permanent");
    if (remaindtime <= TimeSpan()) return GetDescription("costume_period_expired");
    if (int days = remaindtime.Days()) return GetDescriptionFormat("costume_period_day", days);
    if (int hours = remaindtime.Hours()) return GetDescriptionFormat("costume_period_hour", hours);
    if (int minutes = remaindtime.Minutes()) return GetDescriptionFormat("costume_period_minute", minutes);
    return GetDescription("period_minute_under");
}

std::string ToStringRemaindTime(DateTime toDt, bool isInfinity) {
    return ToStringRemaindTime(RemaindTime(toDt), isInfinity);
}

} // namespace ShoppingMallUtility
