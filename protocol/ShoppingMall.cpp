/*
 * Lists the fields of the shop messages and gives each request its number, service and, for HTTP,
 * its path. They cover the costume shop with its grades and memberships, the shop for couples, and
 * the gachas. Each request has a response with a list of its own, often with the balances, items
 * or carts that the action changed, so that the client can update them from the answer.
 */
#include "protocol/ShoppingMall.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// The names have to match the structs letter for letter, and the spelling varies: some types begin
// with Shoppingmall and others with ShoppingMall, and TodayBlackInfo has lower-case fields.
// Similar requests differ too: CostumeBuyReq has Cart where CoupleCostumeBuyReq has UseCart.
// TodayBlackInfo, BuyCostume and BuyItem are no messages but parts of them, so they have no row in
// the table.
DESCRIBE(TodayBlackInfo, userSimpleInfo, shoppingMallGrade)
DESCRIBE(ShoppingMallEventMembership, IsEnable, MembershipScheduleId, ItemShopFuncType, LimitQty, PriceType, Price,
         FrDt, ToDt)
DESCRIBE(ShoppingMallEnterReq)
DESCRIBE(ShoppingMallEnterRes, NextGrade, ShoppingMallGradeInfo, TodayBlacks, EventMembershipList)
DESCRIBE(BuyCostume, Type, Index, Period, UseTicket, Sale)
DESCRIBE(CostumeBuyReq, BuyCostumes, Cart, UseCoupon, UseTicket, CouponInfo, TicketInfo)
DESCRIBE(CostumeBuyRes, Monetaries, BuyCostumeInfos, ItemList, CartList, ObtainList, ShoppingMallGradeInfo)
DESCRIBE(AddRemoveCartReq, CartCostumes, Add)
DESCRIBE(AddRemoveCartRes, CartCostumes)
DESCRIBE(BuyItem, ObtainType, Index, ItemQty, Period)
DESCRIBE(ItemBuyReq, BuyItems, Cart)
DESCRIBE(ItemBuyRes, Monetaries, BuyCostumeInfos, CartList)
DESCRIBE(ShoppingMallGradeInfoReq)
DESCRIBE(ShoppingMallGradeInfoRes, NextGrade, ShoppingMallGradeInfo)
DESCRIBE(ShoppingmallMembershipBuyReq, MembershipScheduleId)
DESCRIBE(ShoppingmallMembershipBuyRes, RefreshMonetaryInfo, ObtainList)
DESCRIBE(ShoppingmallMembershipUseReq, UseItemInfo)
DESCRIBE(ShoppingmallMembershipUseRes, NextGrade, UseItemInfo, ShoppingMallGradeInfo)
DESCRIBE(ShoppingMallMembershipInfoReq)
DESCRIBE(ShoppingMallMembershipInfoRes, EventMembershipList)
DESCRIBE(CoupleShopEnterReq)
DESCRIBE(CoupleShopEnterRes, Couple, Members, CoupleCostumes, CartInfos)
DESCRIBE(CoupleCostumeBuyReq, BuyCostumes, UseCart, UseCoupon, UseTicket, CouponInfo, TicketInfo)
DESCRIBE(CoupleCostumeBuyRes, Monetaries, Costumes, ItemList, ObtainList)
DESCRIBE(SetCoupleShopCartsReq, CostumeIds)
DESCRIBE(SetCoupleShopCartsRes)
DESCRIBE(CostumeGachaBuyReq, CostumeGachaIdx, BuyCountType, UseTicket)
DESCRIBE(CostumeGachaBuyRes, ObtainList, RefreshInventoryInfo)
DESCRIBE(GachaCompleteRewardReq, CostumeGachaIdx)
DESCRIBE(GachaCompleteRewardRes, GachaInfo, GiftInfos, RefreshInfo)
DESCRIBE(ReOpenGachaReq, CostumeGachaIdx)
DESCRIBE(ReOpenGachaRes, GachaInfo, RefreshMonetaryInfo, RefreshItemInfo)
DESCRIBE(UseCarnivalItemReq, CostumeGachaIdx, ItemInfo)
DESCRIBE(UseCarnivalItemRes, GachaInfo, ItemInfo)
DESCRIBE(PresentGachaBuyReq, BuyCountType)
DESCRIBE(PresentGachaBuyRes, PointInfo, ObtainList)

using enum NetServiceType;
// Buying costumes and changing a cart go to FrontEnd without a path, for the couple shop as well.
// Everything else goes to Api with a path, also the buying of items, so the two kinds of purchase
// take different ways. The gachas have numbers from an enum of their own, COSTUMEGACHA_MINOR, and
// paths under /api/costume/gacha. Moving a request from one service to the other means changing
// the service and the path together.
static const MessageList messages{
    {SHOPPINGMALL_MINOR::EnterCostumeShop, ShoppingMallEnterReq::StaticType, Api, "api/shop/user/enter"},
    {SHOPPINGMALL_MINOR::BuyCostume, CostumeBuyReq::StaticType, FrontEnd},
    {SHOPPINGMALL_MINOR::AddRemoveCart, AddRemoveCartReq::StaticType, FrontEnd},
    {SHOPPINGMALL_MINOR::BuyItem, ItemBuyReq::StaticType, Api, "/api/shoppingmall/item/buy"},
    {SHOPPINGMALL_MINOR::GradeInfo, ShoppingMallGradeInfoReq::StaticType, Api, "/api/shop/user/get-grade"},
    {SHOPPINGMALL_MINOR::BuyMembership, ShoppingmallMembershipBuyReq::StaticType, Api, "/api/shop/user/buy-membership"},
    {SHOPPINGMALL_MINOR::UseMembership, ShoppingmallMembershipUseReq::StaticType, Api, "/api/shop/user/use-membership"},
    {SHOPPINGMALL_MINOR::MembershipInfo, ShoppingMallMembershipInfoReq::StaticType, Api,
     "/api/shop/user/get-membership"},
    {SHOPPINGMALL_MINOR::EnterCoupleShop, CoupleShopEnterReq::StaticType, Api, "/api/shop/couple/enter"},
    {SHOPPINGMALL_MINOR::BuyCoupleCostume, CoupleCostumeBuyReq::StaticType, FrontEnd},
    {SHOPPINGMALL_MINOR::SetCoupleShopCarts, SetCoupleShopCartsReq::StaticType, FrontEnd},
    {COSTUMEGACHA_MINOR::BuyGacha, CostumeGachaBuyReq::StaticType, Api, "/api/costume/gacha/buy"},
    {COSTUMEGACHA_MINOR::CompleteReward, GachaCompleteRewardReq::StaticType, Api, "/api/costume/gacha/complete-reward"},
    {COSTUMEGACHA_MINOR::ReOpenGacha, ReOpenGachaReq::StaticType, Api, "/api/costume/gacha/reopen"},
    {COSTUMEGACHA_MINOR::UseCarnival, UseCarnivalItemReq::StaticType, Api, "/api/costume/gacha/use-carnival"},
    {COSTUMEGACHA_MINOR::BuyPresentGacha, PresentGachaBuyReq::StaticType, Api, "/api/costume/gacha/buy-present"},
};

} // namespace Messages
