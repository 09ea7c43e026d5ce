/*
 * Declares the requests and answers of the shopping mall, the couple shop and the costume and
 * present gachas. Each request derives from RequestBase and each answer from ResponseBase; the
 * structs without a base are parts that travel inside them. A result enum stands right before the
 * answer it belongs to, and its numbers have a meaning only together with that answer. Buying
 * answers bring changed money, goods or carts along, so that the asking side can update its own
 * data from them.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// ShoppingMall

struct TodayBlackInfo {
    RECORD(TodayBlackInfo)
    UserSimple userSimpleInfo;
    // A plain int although its values are those of the enum, so comparing it with a
    // ShoppingMallGrade takes a cast.
    int shoppingMallGrade = 0; // ShoppingMallGrade
};

struct ShoppingMallEventMembership {
    RECORD(ShoppingMallEventMembership)
    bool IsEnable = false;
    // ShoppingmallMembershipBuyReq names the offer by this id alone, without a price or a
    // quantity.
    int64_t MembershipScheduleId = 0;
    uint8_t ItemShopFuncType = 0; // that of the tables
    int LimitQty = 0;
    // The braces give the enum's zero value, whether or not an enumerator has that number.
    MonetaryType PriceType{};
    int Price = 0;
    int64_t FrDt = 0;
    int64_t ToDt = 0;
};

struct ShoppingMallEnterReq : RequestBase {
    // The second argument names the base and goes with the one in the line above; parts without a
    // base, such as BuyCostume, give only their own name.
    RECORD(ShoppingMallEnterReq, RequestBase)
};
struct ShoppingMallEnterRes : ResponseBase {
    RECORD(ShoppingMallEnterRes, ResponseBase)
    ShoppingMallGrade NextGrade{};
    // The type is qualified because the member bears the same name: within one struct a plain name
    // must not mean first the type and then the member.
    Messages::ShoppingMallGradeInfo ShoppingMallGradeInfo;
    std::vector<TodayBlackInfo> TodayBlacks;
    std::vector<ShoppingMallEventMembership> EventMembershipList;
};

// Shared by CostumeBuyReq and CoupleCostumeBuyReq, so a change here alters both requests.
struct BuyCostume {
    RECORD(BuyCostume)
    ObtainType Type{};
    int64_t Index = 0;
    // One byte, so 255 is the most it can hold, while the Period of BuyItem is an int. A larger
    // value would wrap silently when assigned.
    uint8_t Period = 0;
    bool UseTicket = false;
    bool Sale = false;
};

struct CostumeBuyReq : RequestBase {
    RECORD(CostumeBuyReq, RequestBase)
    std::vector<BuyCostume> BuyCostumes;
    bool Cart = false; // buys what is in the cart
    // The two flags tell whether a coupon or a ticket is used. CouponInfo and TicketInfo are plain
    // members and so exist in any case, with nothing but their defaults when the flag is off.
    bool UseCoupon = false;
    bool UseTicket = false;
    ItemInfo CouponInfo;
    ItemInfo TicketInfo;
};
// Enumerators without a number count on from the one before: GradeTooLow is 4, TooLittleMoney 5
// and PriceChanged 6. Inserting a value in the middle would shift those behind it up to the next
// written number.
enum class CostumeBuyResult : int {
    Success,
    NotOnSale = 3,
    GradeTooLow,
    TooLittleMoney,
    PriceChanged,
    PeriodNotOffered = 8,
    OwnedForGood,
    // Begins a range: 10 to 15 are the refusals of a coupon, and only both ends have names. A code
    // such as 12 equals no enumerator, so test for the range instead of single values.
    FirstCouponRefusal,
    LastCouponRefusal = 15,
    // Counts on to 16, right behind the coupon range; TicketExpired ends the list at 19.
    TicketForCart,
    TicketDoesNotFit,
    TicketGone,
    TicketExpired
};
struct CostumeBuyRes : ResponseBase {
    RECORD(CostumeBuyRes, ResponseBase)
    std::vector<MonetaryInfo> Monetaries;
    std::vector<CostumeInfo> BuyCostumeInfos;
    std::vector<ItemInfo> ItemList;
    std::vector<int64_t> CartList;
    std::vector<GiftItemInfo> ObtainList;
    Messages::ShoppingMallGradeInfo ShoppingMallGradeInfo;
};

struct AddRemoveCartReq : RequestBase {
    RECORD(AddRemoveCartReq, RequestBase)
    std::vector<int64_t> CartCostumes;
    // One message serves both directions: true puts the listed costumes into the cart, false takes
    // them out.
    bool Add = false;
};
// Leaves out 1 and 2, so NotPossible has the same number as NotOnSale in CostumeBuyResult.
enum class AddRemoveCartResult : int { Success, NotPossible = 3 };
struct AddRemoveCartRes : ResponseBase {
    RECORD(AddRemoveCartRes, ResponseBase)
    std::vector<int64_t> CartCostumes;
};

// The member ObtainType hides the enum of that name inside this struct, hence the leading colons
// on its type.
struct BuyItem {
    RECORD(BuyItem)
    ::ObtainType ObtainType{};
    int64_t Index = 0;
    int ItemQty = 0;
    int Period = 0;
};

struct ItemBuyReq : RequestBase {
    RECORD(ItemBuyReq, RequestBase)
    std::vector<BuyItem> BuyItems;
    bool Cart = false;
};
struct ItemBuyRes : ResponseBase {
    RECORD(ItemBuyRes, ResponseBase)
    std::vector<MonetaryInfo> Monetaries;
    std::vector<CostumeInfo> BuyCostumeInfos;
    std::vector<int64_t> CartList;
};

struct ShoppingMallGradeInfoReq : RequestBase {
    RECORD(ShoppingMallGradeInfoReq, RequestBase)
};
struct ShoppingMallGradeInfoRes : ResponseBase {
    RECORD(ShoppingMallGradeInfoRes, ResponseBase)
    ShoppingMallGrade NextGrade{};
    Messages::ShoppingMallGradeInfo ShoppingMallGradeInfo;
};

struct ShoppingmallMembershipBuyReq : RequestBase {
    RECORD(ShoppingmallMembershipBuyReq, RequestBase)
    int64_t MembershipScheduleId = 0;
};
// TooLittleMoney is 3 here but 5 in CostumeBuyResult, so never carry a code from one enum over to
// the other.
enum class MembershipBuyResult : int { Success, NotOnSale, SoldOut, TooLittleMoney };
struct ShoppingmallMembershipBuyRes : ResponseBase {
    RECORD(ShoppingmallMembershipBuyRes, ResponseBase)
    MonetaryInfo RefreshMonetaryInfo;
    std::vector<GiftItemInfo> ObtainList;
};

struct ShoppingmallMembershipUseReq : RequestBase {
    RECORD(ShoppingmallMembershipUseReq, RequestBase)
    ItemInfo UseItemInfo;
};
enum class MembershipUseResult : int { Success, NotFound, NotUsable, Expired, GradeHeld };
// Has the grade fields of ShoppingMallGradeInfoRes too, which spares a second request after a
// membership was used.
struct ShoppingmallMembershipUseRes : ResponseBase {
    RECORD(ShoppingmallMembershipUseRes, ResponseBase)
    ShoppingMallGrade NextGrade{};
    ItemInfo UseItemInfo;
    Messages::ShoppingMallGradeInfo ShoppingMallGradeInfo;
};

struct ShoppingMallMembershipInfoReq : RequestBase {
    RECORD(ShoppingMallMembershipInfoReq, RequestBase)
};
// The same list as in ShoppingMallEnterRes, to be had without entering the mall again.
struct ShoppingMallMembershipInfoRes : ResponseBase {
    RECORD(ShoppingMallMembershipInfoRes, ResponseBase)
    std::vector<ShoppingMallEventMembership> EventMembershipList;
};

struct CoupleShopEnterReq : RequestBase {
    RECORD(CoupleShopEnterReq, RequestBase)
};
enum class CoupleShopEnterResult : int { Success, NoCouple };
struct CoupleShopEnterRes : ResponseBase {
    RECORD(CoupleShopEnterRes, ResponseBase)
    CoupleInfo Couple;
    std::vector<UserCoupleInfo> Members;
    std::vector<CostumeInfo> CoupleCostumes;
    std::vector<int64_t> CartInfos;
};

// Matches CostumeBuyReq field by field, except that its cart flag is called UseCart.
struct CoupleCostumeBuyReq : RequestBase {
    RECORD(CoupleCostumeBuyReq, RequestBase)
    std::vector<BuyCostume> BuyCostumes;
    bool UseCart = false;
    bool UseCoupon = false;
    bool UseTicket = false;
    ItemInfo CouponInfo;
    ItemInfo TicketInfo;
};
// Runs from 0 to 8 without gaps. A refused coupon is the single code 6 here, where
// CostumeBuyResult has a whole range.
enum class CoupleCostumeBuyResult : int {
    Success,
    CoupleParted,
    NotSold,
    Owned, // the answer has the couple's costumes
    PriceChanged,
    NotEnoughMoney,
    InvalidCoupon,
    InvalidTicket,
    Expired // the coupon or the ticket
};
struct CoupleCostumeBuyRes : ResponseBase {
    RECORD(CoupleCostumeBuyRes, ResponseBase)
    std::vector<MonetaryInfo> Monetaries;
    std::vector<CostumeInfo> Costumes;
    std::vector<ItemInfo> ItemList;
    std::vector<GiftItemInfo> ObtainList;
};

// Has no Add flag, unlike AddRemoveCartReq: the ids are what the cart is set to, not a change to
// it.
struct SetCoupleShopCartsReq : RequestBase {
    RECORD(SetCoupleShopCartsReq, RequestBase)
    std::vector<int64_t> CostumeIds;
};
enum class SetCoupleShopCartsResult : int { Success, CoupleParted };
struct SetCoupleShopCartsRes : ResponseBase {
    RECORD(SetCoupleShopCartsRes, ResponseBase)
};

// CostumeGacha

struct CostumeGachaBuyReq : RequestBase {
    RECORD(CostumeGachaBuyReq, RequestBase)
    int64_t CostumeGachaIdx = 0;
    // The amount is asked for by kind and not as a number.
    SharedDefine_Store::StoreItemBuyType BuyCountType{};
    bool UseTicket = false;
};
struct CostumeGachaBuyRes : ResponseBase {
    RECORD(CostumeGachaBuyRes, ResponseBase)
    std::vector<GiftItemInfo> ObtainList;
    Messages::RefreshInventoryInfo RefreshInventoryInfo;
};

struct GachaCompleteRewardReq : RequestBase {
    RECORD(GachaCompleteRewardReq, RequestBase)
    int64_t CostumeGachaIdx = 0;
};
struct GachaCompleteRewardRes : ResponseBase {
    RECORD(GachaCompleteRewardRes, ResponseBase)
    CostumeGacha GachaInfo;
    std::vector<GiftItemInfo> GiftInfos;
    RefreshInventoryInfo RefreshInfo;
};

struct ReOpenGachaReq : RequestBase {
    RECORD(ReOpenGachaReq, RequestBase)
    int64_t CostumeGachaIdx = 0;
};
struct ReOpenGachaRes : ResponseBase {
    RECORD(ReOpenGachaRes, ResponseBase)
    CostumeGacha GachaInfo;
    MonetaryInfo RefreshMonetaryInfo;
    ItemInfo RefreshItemInfo;
};

struct UseCarnivalItemReq : RequestBase {
    RECORD(UseCarnivalItemReq, RequestBase)
    int64_t CostumeGachaIdx = 0;
    Messages::ItemInfo ItemInfo;
};
struct UseCarnivalItemRes : ResponseBase {
    RECORD(UseCarnivalItemRes, ResponseBase)
    CostumeGacha GachaInfo;
    Messages::ItemInfo ItemInfo;
};

// Names no gacha, unlike CostumeGachaBuyReq, only the kind of amount.
struct PresentGachaBuyReq : RequestBase {
    RECORD(PresentGachaBuyReq, RequestBase)
    SharedDefine_Store::StoreItemBuyType BuyCountType{};
};
enum class PresentGachaBuyResult : int { Success, TooFewPoints, NothingToDraw };
struct PresentGachaBuyRes : ResponseBase {
    RECORD(PresentGachaBuyRes, ResponseBase)
    Messages::PointInfo PointInfo;
    std::vector<GiftItemInfo> ObtainList;
};

} // namespace Messages
