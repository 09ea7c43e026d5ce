/*
 * Declares the one service through which the costume mall and the couple store talk to the
 * servers. A public Request method sends a message and returns a PendingRequest; the answer
 * arrives in the matching private Recv method, which stores it in the shared net data for the
 * screens to read. Handlers with a result parameter must check it before they use the data.
 */
#pragma once

#include "client/community/couplestore/CoupleCostumeBuyInfo.h"
#include "client/mall/buy/CostumeBuyInfo.h"
#include "client/net/BasePacket.h"
#include "protocol/ShoppingMall.h"

class OwnObtainItemInfo;

// The costume mall with its cart, grades and memberships, and the couple store.
class ShoppingMallPacket : public BasePacket {
public:
    // Registers the handlers of both stores, so one object serves them together.
    ShoppingMallPacket();
    PendingRequest RequestEnterCostumeShop();
    // The coupon and the ticket may be none.
    PendingRequest RequestBuyCostume(const std::vector<CostumeBuyInfo>& buyCostumeList, bool cart,
                                     const Shared<OwnObtainItemInfo>& coupon, const Shared<OwnObtainItemInfo>& ticket);
    // With `add` false the listed costumes are taken out. An empty list isn't sent.
    PendingRequest RequestAddRemoveCart(const std::vector<int64_t>& costumeList, bool add);
    PendingRequest RequestGradeInfo();
    PendingRequest RequestBuyMembership(int64_t membershipScheduleId);
    // A reference, so unlike the coupon and the ticket above the item has to exist.
    PendingRequest RequestUseMembership(const OwnObtainItemInfo& itemInfo);
    PendingRequest RequestMembershipInfo();

    // The couple store, in ShoppingMallPacketCouple.cpp
    PendingRequest RequestEnterCoupleShop();
    // The coupon and the ticket may be none here too, and an empty list isn't sent.
    PendingRequest RequestBuyCoupleCostume(const std::vector<CoupleCostumeBuyInfo>& buyCostumeList, bool useCart,
                                           const Shared<OwnObtainItemInfo>& coupon,
                                           const Shared<OwnObtainItemInfo>& ticket);
    // Unlike RequestAddRemoveCart, this sends an empty list too.
    PendingRequest RequestSetCoupleShopCarts(const std::vector<int64_t>& costumeList);

private:
    // Called by the constructor; it keeps the couple store's registration next to its handlers.
    void ReceiveCoupleStore();
    void RecvEnterCoupleShop(Messages::CoupleShopEnterResult result, const Messages::CoupleShopEnterRes& data);
    void RecvBuyCoupleCostume(Messages::CoupleCostumeBuyResult result, const Messages::CoupleCostumeBuyRes& data);
    void RecvSetCoupleShopCarts(Messages::SetCoupleShopCartsResult result, const Messages::SetCoupleShopCartsRes& data);

    void RecvEnterCostumeShop(const Messages::ShoppingMallEnterRes& data);
    void RecvBuyCostume(Messages::CostumeBuyResult result, const Messages::CostumeBuyRes& data);
    void RecvAddRemoveCart(Messages::AddRemoveCartResult result, const Messages::AddRemoveCartRes& data);
    void RecvBuyItem(const Messages::ItemBuyRes& data);
    void RecvGradeInfo(const Messages::ShoppingMallGradeInfoRes& data);
    void RecvBuyMembership(Messages::MembershipBuyResult result, const Messages::ShoppingmallMembershipBuyRes& data);
    void RecvUseMembership(Messages::MembershipUseResult result, const Messages::ShoppingmallMembershipUseRes& data);
    void RecvMembershipInfo(const Messages::ShoppingMallMembershipInfoRes& data);
};
