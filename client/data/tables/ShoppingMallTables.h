/*
 * Declares the rows of the costume mall: coupon, membership and ticket items, badges and sales of
 * costumes, and the grades of players. The three item rows hand their own ObtainType and the
 * period view to the base constructor, so a fresh row already knows its kind. A coupon answers for
 * price type, player grade, costume grade and sale in separate checks, which a caller has to
 * combine. A schedule carries the ids of a condition group and a benefit group, and the rows of
 * both kinds carry a GroupId.
 */
#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"
#include "engine/core/DateTime.h"

struct CostumeCSVData;

using ShoppingMallGradeType = ShoppingMallGrade; // of a player

enum class ShoppingMallGradeConditionType : uint8_t { None, ShoppingPoint, BlackRanking };
DESCRIBED_ENUM(ShoppingMallGradeConditionType)
enum class ShoppingMallGradeBenefitType : uint8_t { None, PointAddPer, Reward };
DESCRIBED_ENUM(ShoppingMallGradeBenefitType)
enum class ItemShopCouponType : uint8_t {
    None,
    Normal,
    Department,
    Luxury,
    // A value of its own, not a union of bits: Normal is 1 and Department is 2, but this is 4, and
    // 1 | 2 would give Luxury.
    Normal_Department,
    Normal_Department_Luxury,
    Couple
};
DESCRIBED_ENUM(ItemShopCouponType)
enum class ItemShopFuncType : uint8_t {
    None,
    WelcomeMembership,
    SilverMembership,
    GoldMembership,
    BlackMembership,
    SpecialBlackDiaMembership,
    RoyalBlackDiaMembership
};
DESCRIBED_ENUM(ItemShopFuncType)

namespace ShoppingMallUtility {

// The values are positions, not days: Day30 is 3, so a length in days needs a mapping.
enum class PeriodType : uint8_t { None, Day1, Day7, Day30, Day90, Infinity }; // for which a costume is bought
DESCRIBED_ENUM(PeriodType)
enum class BadgeType : uint8_t { None, new1, new2, hot, best, x };
DESCRIBED_ENUM(BadgeType)
enum class EventSaleType : uint8_t { None, Common, Special };
DESCRIBED_ENUM(EventSaleType)
// A badge or the slot of a costume.
enum class EventCostumeSaleTargetType : uint8_t {
    None,
    New1,
    New2,
    Hot,
    Best,
    // The slots start at 5. The badges before them match BadgeType from 1 to 4, but its x is 5 as
    // well, so a plain cast would turn x into Hair.
    Hair,
    Jacket,
    Pants,
    Shoes,
    Face,
    Hand,
    Bag,
    HairAcc,
    FaceAcc,
    Necklace,
    Earring,
    Set,
    Emoticon,
    Motion
};
DESCRIBED_ENUM(EventCostumeSaleTargetType)

} // namespace ShoppingMallUtility

// Coupons, memberships and tickets are items

struct ItemShoppingMallCouponCSVData : IObtainItemTableData {
    RECORD(ItemShoppingMallCouponCSVData, IObtainItemTableData)
    ItemShoppingMallCouponCSVData()
        : IObtainItemTableData(::ObtainType::Item_ShoppingMall_Coupon, ItemQtyViewType::Period) {}
    ItemShopCouponType CouponType{};
    // IsValidSale() compares this by order, so the grades must stay sorted from low to high. The
    // test is strict: a minimum of Gold itself fails.
    ShoppingMallGradeType MinConditionShoppingMallGrade{};
    ::ObtainType MonetaryType{}; // with the id: the money of the prices that it lowers
    int64_t MonetaryId = 0;
    int MinConditionBuyPrice = 0, SalePer = 0, MaxSalePrice = 0;

    ::MonetaryType TargetPriceType() const;
    bool IsValidTargetPriceType(::MonetaryType priceType) const { return priceType == TargetPriceType(); }
    bool IsValidShoppingMallGrade(ShoppingMallGradeType grade) const;
    bool IsValidCostumeGrade(CostumeShopType costumeGrade) const;
    // Costumes on sale are for the coupons of the highest grades only.
    bool IsValidSale() const { return MinConditionShoppingMallGrade > ShoppingMallGradeType::Gold; }
    bool IsValidSale(ShoppingMallUtility::EventSaleType saleType) const;
    int64_t GetDiscountPrice(::MonetaryType priceType, int64_t price) const;
};

struct ItemShoppingMallFunctionalCSVData : IObtainItemTableData {
    RECORD(ItemShoppingMallFunctionalCSVData, IObtainItemTableData)
    ItemShoppingMallFunctionalCSVData()
        : IObtainItemTableData(::ObtainType::Item_ShoppingMall_Functional, ItemQtyViewType::Period) {}
    ItemShopFuncType FuncType{};
};

// Is exchanged for a costume.
struct ItemShoppingMallTicketCSVData : IObtainItemTableData {
    RECORD(ItemShoppingMallTicketCSVData, IObtainItemTableData)
    ItemShoppingMallTicketCSVData()
        : IObtainItemTableData(::ObtainType::Item_ShoppingMall_Ticket, ItemQtyViewType::Period) {
        // UseType is inherited, so it can only be assigned here, after the base is built. The
        // coupon and membership rows keep what the base gives them.
        UseType = ItemUseType::Etc;
    }
    std::vector<CostumeSlotType> CostumeSlotList;
    CostumeShopType TargetCostumeGrade{};
    bool IsAllCostumeSlot = false;
    ShoppingMallUtility::PeriodType PeriodType{};

    // Reports just the first slot, and None for an empty list. A ticket with two slots hides the
    // second here, so ask IsValidCostumeSlot whether a certain slot fits.
    CostumeSlotType CostumeSlot() const { return CostumeSlotList.empty() ? CostumeSlotType::None : CostumeSlotList[0]; }
    bool IsValidCostumeSlot(CostumeSlotType slot) const;
    bool IsValidTicket(CostumeShopType costumeGrade, ShoppingMallUtility::PeriodType period) const;
    bool IsValidTicket(CostumeShopType costumeGrade, CostumeSlotType slot,
                       ShoppingMallUtility::PeriodType period) const;
};

// What the mall sells

struct CostumeStoreBadgeCSVData {
    RECORD(CostumeStoreBadgeCSVData)
    int64_t _costumeIndex = 0;
    ShoppingMallUtility::BadgeType BadgeType{};

    // A badge keeps its row even without its costume, so test this link before reading through it.
    TableRow<CostumeCSVData> CostumeTableData; // none when the costume is missing
    void UpdateData();
};

// In percent.
struct CostumeStoreSaleCSVData {
    RECORD(CostumeStoreSaleCSVData)
    ShoppingMallUtility::EventSaleType SaleType{};
    CostumeShopType CostumeGradeType{};
    ShoppingMallUtility::EventCostumeSaleTargetType TargetType{};
    int SaleValue = 0;
};

// Grades of players, which last for a season

struct ShoppingMallGradeScheduleCSVData {
    RECORD(ShoppingMallGradeScheduleCSVData)
    int64_t Index = 0;
    DateTime StartDateTime, EndDateTime;
    int ConditionGroupId = 0, BenefitGroupId = 0;
};

struct ShoppingMallGradeConditionCSVData {
    RECORD(ShoppingMallGradeConditionCSVData)
    int64_t GroupId = 0;
    ::ShoppingMallGradeType ShoppingMallGradeType{};
    ShoppingMallGradeConditionType ConditionType{};
    int Value = 0;
};

struct ShoppingMallGradeBenefitCSVData {
    RECORD(ShoppingMallGradeBenefitCSVData)
    int64_t GroupId = 0;
    ::ShoppingMallGradeType ShoppingMallGradeType{};
    ::ShoppingMallGradeBenefitType ShoppingMallGradeBenefitType{};
    ::ObtainType ObtainType{};
    int64_t ObtainId = 0;
    // The meaning of Qty changes with the kind of benefit: 5 is five percent more points for
    // PointAddPer, but a quantity of five for a Reward.
    int Qty = 0, Period = 0; // percent, where more points are the benefit
    std::string LanguageKey;
};

// Points for each ruby or den that a costume costs.
struct ShoppingMallGradeSaveCSVData {
    RECORD(ShoppingMallGradeSaveCSVData)
    int Index = 0;
    CostumeShopType CostumeGradeType{};
    ::ObtainType ObtainType{};
    int64_t ObtainId = 0;
    // At a BaseRubyRate of 0.5, a price of 30 rubies gives 15 points and a price of 31 gives 15.5,
    // so whole points need rounding.
    float BaseRubyRate = 0, BaseDenRate = 0;
};
