/*
 * Ties the mall's coupons, tickets, badges, sales and grade tables to their columns and decides
 * where a coupon or ticket applies. A coupon is judged by separate checks on the buyer's mall
 * grade, the costume's shop grade, the running sale and the currency; these don't call one
 * another, apart from the discount, which checks the currency itself. A ticket is judged by shop
 * grade and period, and by slot where one is given. Badge rows are linked to their costume in a
 * separate step.
 */
#include "client/data/tables/ShoppingMallTables.h"

#include "client/data/CSVDataManager.h"
#include "client/data/ItemDefine.h"
#include "client/data/tables/CostumeTables.h"

using namespace ShoppingMallUtility;

DESCRIBE_ENUM(ShoppingMallGradeConditionType, None, ShoppingPoint, BlackRanking)
DESCRIBE_ENUM(ShoppingMallGradeBenefitType, None, PointAddPer, Reward)
DESCRIBE_ENUM(ItemShopCouponType, None, Normal, Department, Luxury, Normal_Department, Normal_Department_Luxury, Couple)
DESCRIBE_ENUM(ItemShopFuncType, None, WelcomeMembership, SilverMembership, GoldMembership, BlackMembership,
              SpecialBlackDiaMembership, RoyalBlackDiaMembership)

namespace ShoppingMallUtility {
DESCRIBE_ENUM(PeriodType, None, Day1, Day7, Day30, Day90, Infinity)
DESCRIBE_ENUM(BadgeType, None, new1, new2, hot, best, x)
DESCRIBE_ENUM(EventSaleType, None, Common, Special)
DESCRIBE_ENUM(EventCostumeSaleTargetType, None, New1, New2, Hot, Best, Hair, Jacket, Pants, Shoes, Face, Hand, Bag,
              HairAcc, FaceAcc, Necklace, Earring, Set, Emoticon, Motion)
} // namespace ShoppingMallUtility

// The currency of a coupon is spread over two columns, SaleMonetaryType and MonetaryId, which
// TargetPriceType reads together.
DESCRIBE(ItemShoppingMallCouponCSVData, (ItemSlotBgType, MayBeEmpty), (UseType, Key("ItemUseType")),
         (TabType, Key("ItemTabType")), (CouponType, Key("ItemShopCouponType")),
         (MinConditionShoppingMallGrade, Key("MinShoppingMallGrade")), (MonetaryType, Key("SaleMonetaryType")),
         MonetaryId, MinConditionBuyPrice, (SalePer, Key("SaleValuePer")), (MaxSalePrice, Key("MaxSaleValue")))
DESCRIBE(ItemShoppingMallFunctionalCSVData, (UseType, Key("ItemUseType")), (TabType, Key("ItemTabType")),
         (FuncType, Key("ItemShopFuncType")))
DESCRIBE(ItemShoppingMallTicketCSVData, (ItemSlotBgType, MayBeEmpty), (TabType, Key("ItemTabType")),
         (CostumeSlotList, Key("CostumeSlotType")), (TargetCostumeGrade, Key("TargetCostumeStore")),
         (IsAllCostumeSlot, Key("IsAll")), PeriodType)
DESCRIBE(CostumeStoreBadgeCSVData, (_costumeIndex, Key("Index")), (BadgeType, Key("Badge")))
DESCRIBE(CostumeStoreSaleCSVData, (SaleType, Key("StoreEventSaleType")), (CostumeGradeType, Key("CostumeShopType")),
         (TargetType, Key("EventCostumeSaleTargetType")), SaleValue)
DESCRIBE(ShoppingMallGradeScheduleCSVData, Index, (StartDateTime, Key("FrDt")), (EndDateTime, Key("ToDt")),
         (ConditionGroupId, Key("GradeCondition_Id")), (BenefitGroupId, Key("GradeBenefit_Id")))
DESCRIBE(ShoppingMallGradeConditionCSVData, (GroupId, Key("GradeCondition_Id")),
         (ShoppingMallGradeType, Key("ShoppingMallGrade")), (ConditionType, Key("GradeConditionType")),
         (Value, Key("ConditionValue")))
DESCRIBE(ShoppingMallGradeBenefitCSVData, (GroupId, Key("GradeBenefit_Id")),
         (ShoppingMallGradeType, Key("ShoppingMallGrade")), (ShoppingMallGradeBenefitType, Key("GradeBenefitType")),
         ObtainType, ObtainId, Qty, Period, (LanguageKey, Key("languageKey")))
DESCRIBE(ShoppingMallGradeSaveCSVData, Index, CostumeGradeType, ObtainType, ObtainId, BaseRubyRate, BaseDenRate)

MonetaryType ItemShoppingMallCouponCSVData::TargetPriceType() const {
    // Type and id must both be matched against the ruby price; everything else counts as Den. The
    // leading :: is needed because the field MonetaryType hides the enum of that name inside the
    // class.
    return ItemDefine::PRICE_RUBY.ItemEquals(MonetaryType, MonetaryId) ? ::MonetaryType::Ruby : ::MonetaryType::Den;
}

bool ItemShoppingMallCouponCSVData::IsValidShoppingMallGrade(ShoppingMallGradeType grade) const {
    // None is refused even when the coupon asks for no minimum. The comparison relies on the enum
    // listing grades from lowest to highest.
    return grade != ShoppingMallGradeType::None && grade >= MinConditionShoppingMallGrade;
}

bool ItemShoppingMallCouponCSVData::IsValidCostumeGrade(CostumeShopType costumeGrade) const {
    // Turned away first, because the range tests below have no lower bound of their own.
    if (costumeGrade == CostumeShopType::None) return false;
    switch (CouponType) {
    case ItemShopCouponType::Normal: return costumeGrade == CostumeShopType::Normal;
    case ItemShopCouponType::Department: return costumeGrade == CostumeShopType::Department;
    case ItemShopCouponType::Luxury: return costumeGrade == CostumeShopType::Luxury;
    // The combined types accept a range, which holds only while the enum runs Normal, Department,
    // Luxury. A new shop grade placed between them would be accepted here too.
    case ItemShopCouponType::Normal_Department: return costumeGrade <= CostumeShopType::Department;
    case ItemShopCouponType::Normal_Department_Luxury: return costumeGrade <= CostumeShopType::Luxury;
    // Couple and None match no costume grade through this check.
    default: return false;
    }
}

bool ItemShoppingMallCouponCSVData::IsValidSale(EventSaleType saleType) const {
    // Without a sale the coupon applies. During a Common sale the overload without arguments
    // decides, and during a Special sale the coupon is refused.
    return saleType == EventSaleType::None || (saleType == EventSaleType::Common && IsValidSale());
}

// Returns the amount taken off, not the price left to pay.
int64_t ItemShoppingMallCouponCSVData::GetDiscountPrice(::MonetaryType priceType, int64_t price) const {
    // A price in a currency that the coupon doesn't cover gets no discount, rather than an error.
    if (!IsValidTargetPriceType(priceType)) return 0;
    // The percentage is cut to a whole number and then capped: 15 percent of 1990 is 298, or 200
    // if MaxSalePrice is 200. A cap of 0 means no discount, not an unlimited one. The outer max
    // keeps a negative result from raising the price.
    return std::max<int64_t>(0, std::min<int64_t>(price * SalePer / 100, MaxSalePrice));
}

// Looks only at the list and ignores IsAllCostumeSlot, which the ticket check with a slot handles.
bool ItemShoppingMallTicketCSVData::IsValidCostumeSlot(CostumeSlotType slot) const {
    return std::ranges::find(CostumeSlotList, slot) != CostumeSlotList.end();
}

bool ItemShoppingMallTicketCSVData::IsValidTicket(CostumeShopType costumeGrade,
                                                  ShoppingMallUtility::PeriodType period) const {
    // The shop grade must match exactly; a ticket for a higher grade doesn't cover a lower one.
    // PeriodType here is the field, which is why the parameter's type is written with its
    // namespace.
    return costumeGrade != CostumeShopType::None && costumeGrade == TargetCostumeGrade && period == PeriodType;
}

bool ItemShoppingMallTicketCSVData::IsValidTicket(CostumeShopType costumeGrade, CostumeSlotType slot,
                                                  ShoppingMallUtility::PeriodType period) const {
    // A slot of None is refused even by a ticket for all slots. The list is searched only when
    // IsAllCostumeSlot is false, so it may stay empty for such tickets.
    return slot != CostumeSlotType::None && IsValidTicket(costumeGrade, period) &&
           (IsAllCostumeSlot || IsValidCostumeSlot(slot));
}

// Keeps the result of the lookup with the badge. It needs _costumeIndex to be read and the COSTUME
// table to be filled beforehand, and has to run again if that table is replaced.
void CostumeStoreBadgeCSVData::UpdateData() { CostumeTableData = CSVDataManager::COSTUME.Find(_costumeIndex); }
