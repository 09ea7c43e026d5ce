/*
 * Sends the costume mall's requests and spreads the answers over the client's shared net data.
 * Plain queries go through RequestPacket, while buying, using and cart changes go through
 * RequestChange. A handler that gets a result code shows the refusal and returns before it touches
 * any data. On success, money, items, cart and grade are taken from the answer and not worked out
 * here.
 */
#include "client/mall/ShoppingMallPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/mall/CartNetData.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallMembershipNetData.h"
#include "client/mall/store/ShoppingMallScene.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using LanguageUtility::GetDescription;

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }
static ShoppingMallInfoNetData& Grade() { return NetDataManager::ShoppingMallInfoNetData(); }

// A handler has to be listed here or in ReceiveCoupleStore to be registered; declaring it in the
// class isn't enough.
ShoppingMallPacket::ShoppingMallPacket() : BasePacket(MAJOR::ShoppingMall) {
    Receive(&ShoppingMallPacket::RecvEnterCostumeShop, &ShoppingMallPacket::RecvBuyCostume,
            &ShoppingMallPacket::RecvAddRemoveCart, &ShoppingMallPacket::RecvBuyItem,
            &ShoppingMallPacket::RecvGradeInfo, &ShoppingMallPacket::RecvBuyMembership,
            &ShoppingMallPacket::RecvUseMembership, &ShoppingMallPacket::RecvMembershipInfo);
    ReceiveCoupleStore();
}

PendingRequest ShoppingMallPacket::RequestEnterCostumeShop() { return RequestPacket(ShoppingMallEnterReq()); }

// One answer fills all that the mall shows about grades and memberships. SetGradeInfo may also
// raise the device's flag for a new grade, so CheckChangedGradePop is best asked after this.
void ShoppingMallPacket::RecvEnterCostumeShop(const ShoppingMallEnterRes& data) {
    Grade().SetGradeInfo(data.ShoppingMallGradeInfo);
    // SetGradeInfo doesn't touch the next grade, so it is stored separately here and in the other
    // handlers that receive it.
    Grade().SetNextGradeInfo(data.NextGrade);
    Grade().SetTodayBlackMember(data.TodayBlacks);
    NetDataManager::ShoppingMallMembershipNetData().SetEventMembership(data.EventMembershipList);
}

// ---- Costumes

PendingRequest ShoppingMallPacket::RequestBuyCostume(const std::vector<CostumeBuyInfo>& buyCostumeList, bool cart,
                                                     const Shared<OwnObtainItemInfo>& coupon,
                                                     const Shared<OwnObtainItemInfo>& ticket) {
    // An empty purchase never reaches the servers; the caller gets NotSent and can't count on an
    // answer.
    if (buyCostumeList.empty()) return PendingRequest::NotSent();
    // The two flags follow from the pointers, so they can't disagree with the item infos filled in
    // below. Without a coupon or ticket, the matching info keeps its default.
    CostumeBuyReq request{.Cart = cart, .UseCoupon = bool(coupon), .UseTicket = bool(ticket)};
    // Each line carries index, period and sale flag but no price; the servers can answer with
    // PriceChanged.
    for (const CostumeBuyInfo& line : buyCostumeList)
        request.BuyCostumes.push_back(
            {.Index = line.index, .Period = static_cast<uint8_t>(line.periodType), .Sale = line.useSale});
    if (coupon) request.CouponInfo = coupon->ServerItemInfo();
    if (ticket) request.TicketInfo = ticket->ServerItemInfo();
    return RequestChange(request);
}

// Gives the language key for a refusal, not the text itself.
static std::string_view RefusalText(CostumeBuyResult result) {
    using enum CostumeBuyResult;
    // The coupon refusals lie in one unbroken range, both ends included, and share a text. Testing
    // the range first spares the switch a case for each of them; a new coupon code must lie within
    // it to get this text.
    if (result >= FirstCouponRefusal && result <= LastCouponRefusal) return "error_pop_shopping_buy";
    switch (result) {
    case NotOnSale: return "shopping_pop_fail_msg_01";
    case GradeTooLow: return "shopping_pop_fail_msg_05";
    case TooLittleMoney: return "shopping_pop_fail_msg_09";
    case PriceChanged:
    case PeriodNotOffered: return "shopping_pop_fail_msg_08";
    case OwnedForGood: return "shopping_pop_fail_msg_02";
    case TicketForCart: return "error_costume_buy_costumeticket_cart_use";
    case TicketDoesNotFit:
    case TicketGone: return "error_costume_buy_costumeticket_cannot_use";
    case TicketExpired: return "error_costume_buy_costumeticket_period_end";
    // Also catches codes that have no text of their own, so a refusal is never without a message.
    default: return "shopping_pop_fail_msg_06";
    }
}

void ShoppingMallPacket::RecvBuyCostume(CostumeBuyResult result, const CostumeBuyRes& data) {
    if (result != CostumeBuyResult::Success) return NetworkUtility::ShowRefusal(RefusalText(result));
    Player().UpdateMonetaryInfo(data.Monetaries);
    Player().UpdateCostumeInventory(data.BuyCostumeInfos);
    Player().UpdateItemInventoryInfo(data.ItemList);
    // The cart in the answer replaces the local one whole, so the bought lines needn't be picked
    // out here.
    NetDataManager::CartNetData().costumeList = data.CartList;
    Grade().SetGradeInfo(data.ShoppingMallGradeInfo);
    // The points go to the mall only if it is the current scene; in another scene the cast gives
    // nothing and the step is skipped, while the data above is stored all the same.
    if (auto mall = SceneBase::Current().As<ShoppingMallScene>()) mall->RecvSavePointGet(data.ObtainList);
    SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_costume_buy"));
}

PendingRequest ShoppingMallPacket::RequestAddRemoveCart(const std::vector<int64_t>& costumeList, bool add) {
    if (costumeList.empty()) return PendingRequest::NotSent();
    // One message serves both directions: with `add` true the costumes go into the cart, with
    // false they come out.
    return RequestChange(AddRemoveCartReq{.CartCostumes = costumeList, .Add = add});
}

void ShoppingMallPacket::RecvAddRemoveCart(AddRemoveCartResult result, const AddRemoveCartRes& data) {
    if (result != AddRemoveCartResult::Success)
        return NetworkUtility::ShowRefusal(SHOPPINGMALL_MINOR::AddRemoveCart, result,
                                           {{AddRemoveCartResult::NotPossible, "shopping_pop_fail_msg_06"}});
    // The answer holds the whole cart and not just the change, so it is assigned and not merged.
    NetDataManager::CartNetData().costumeList = data.CartCostumes;
}

void ShoppingMallPacket::RecvBuyItem(const ItemBuyRes&) {} // the mall sells no items

// ---- Grades and memberships

PendingRequest ShoppingMallPacket::RequestGradeInfo() { return RequestPacket(ShoppingMallGradeInfoReq()); }

// Refreshes the grade and the next one only; the day's Black members and the membership list stay
// as the last answer left them.
void ShoppingMallPacket::RecvGradeInfo(const ShoppingMallGradeInfoRes& data) {
    Grade().SetGradeInfo(data.ShoppingMallGradeInfo);
    Grade().SetNextGradeInfo(data.NextGrade);
}

// Wants the id of the membership's schedule, as MembershipScheduleId() gives it, and not its
// ItemShopFuncType.
PendingRequest ShoppingMallPacket::RequestBuyMembership(int64_t membershipScheduleId) {
    return RequestChange(ShoppingmallMembershipBuyReq{.MembershipScheduleId = membershipScheduleId});
}

void ShoppingMallPacket::RecvBuyMembership(MembershipBuyResult result, const ShoppingmallMembershipBuyRes& data) {
    using enum MembershipBuyResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(SHOPPINGMALL_MINOR::BuyMembership, result,
                                           {{NotOnSale, "error_membership_buy_fail2"},
                                            {SoldOut, "error_membership_buy_fail1"},
                                            {TooLittleMoney, "shopping_pop_fail_msg_09"}});
    Player().UpdateMonetaryInfo(data.RefreshMonetaryInfo);
    // The money is already up to date at this point; an empty list only means that there is
    // nothing to show in the popup.
    if (data.ObtainList.empty()) return;
    // The popup may fail to be created, and then the purchase still counts but goes unannounced.
    if (Ref<PopObtainItem> popup = PopObtainItem::CreatePopup())
        popup->Open(data.ObtainList, PopObtainInfoType::MemberShip);
}

PendingRequest ShoppingMallPacket::RequestUseMembership(const OwnObtainItemInfo& itemInfo) {
    return RequestChange(ShoppingmallMembershipUseReq{.UseItemInfo = itemInfo.ServerItemInfo()});
}

void ShoppingMallPacket::RecvUseMembership(MembershipUseResult result, const ShoppingmallMembershipUseRes& data) {
    using enum MembershipUseResult;
    if (result != Success)
        return NetworkUtility::ShowRefusal(SHOPPINGMALL_MINOR::UseMembership, result,
                                           {{NotFound, "item_use_fail1"},
                                            {NotUsable, "error_pop_item_use"},
                                            {Expired, "item_use_fail1"},
                                            {GradeHeld, "item_use_fail_shoppingmall_functional_grade"}});
    // The used item and the grade change together, so both are updated before any message is
    // built.
    Player().UpdateItemInventoryInfo(data.UseItemInfo);
    Grade().SetGradeInfo(data.ShoppingMallGradeInfo);
    Grade().SetNextGradeInfo(data.NextGrade);
    // Read back after SetGradeInfo, so this is the grade that the membership has just given.
    const ShoppingMallGradeType grade = Grade().CurShoppingMallGrade;
    // Only grades from Welcome to Black get a message; for others the new data is kept without
    // one.
    if (grade < ShoppingMallGradeType::Welcome || grade > ShoppingMallGradeType::Black) return;
    const std::string key = "msg_snack_item_use_success_Item_ShoppingMall_Functional_Membership";
    // The key ends in the grade's number: a grade with the value 3 looks for "..._Membership3". A
    // new grade therefore needs its own text, and renumbering the grades would mix the texts up.
    SnackMessageUtility::SetSnackMessage(GetDescription(key + std::to_string(static_cast<int>(grade))));
}

PendingRequest ShoppingMallPacket::RequestMembershipInfo() { return RequestPacket(ShoppingMallMembershipInfoReq()); }

void ShoppingMallPacket::RecvMembershipInfo(const ShoppingMallMembershipInfoRes& data) {
    // Replaces the whole list, so pointers got earlier from GetEventMemebership are no longer
    // valid.
    NetDataManager::ShoppingMallMembershipNetData().SetEventMembership(data.EventMembershipList);
}
