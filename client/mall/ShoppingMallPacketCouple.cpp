// The couple store's half of the service.
#include "client/app/language/LanguageUtility.h"
#include "client/community/CoupleCartNetData.h"
#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/community/CoupleStoreUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/SnackMessageUtility.h"

using namespace Messages;
using LanguageUtility::GetDescription;

static PlayerInfo& Player() { return NetDataManager::PlayerData(); }

// Asks about lasting ownership only, so a costume held for a limited period can stay in the cart.
static bool IsOwnedForGood(int64_t costume) {
    return InventoryUtility::MyInventory().HasForGood(ObtainType::Couple_Costume, costume);
}

void ShoppingMallPacket::ReceiveCoupleStore() {
    Receive(&ShoppingMallPacket::RecvEnterCoupleShop, &ShoppingMallPacket::RecvBuyCoupleCostume,
            &ShoppingMallPacket::RecvSetCoupleShopCarts);
}

PendingRequest ShoppingMallPacket::RequestEnterCoupleShop() { return RequestPacket(CoupleShopEnterReq()); }

// Finds a place for each member by avatar gender; a place that nobody takes stays empty and is
// passed on as such.
static void SetCouple(const CoupleShopEnterRes& data) {
    std::optional<UserCoupleInfo> male, female;
    for (const UserCoupleInfo& member : data.Members) {
        const bool isMan = member.UserInfo.AvatarGender == GenderType::M;
        // A man takes the male place unless it is filled, anyone else the female one. Of two men
        // the first gets `male` and the second `female`; of two women the first gets `female` and
        // the second `male`. So neither overwrites the other, and with one of each the order
        // doesn't matter.
        const bool isFirstFree = isMan ? !male : female.has_value(); // two of a kind take both places
        (isFirstFree ? male : female) = member;
    }
    Player().Couple.SetCoupleInfo(data.Couple, male, female);
}

void ShoppingMallPacket::RecvEnterCoupleShop(CoupleShopEnterResult result, const CoupleShopEnterRes& data) {
    if (result != CoupleShopEnterResult::Success)
        return NetworkUtility::ShowRefusal(SHOPPINGMALL_MINOR::EnterCoupleShop, result,
                                           {{CoupleShopEnterResult::NoCouple, "couplestore_fail_msg"}});
    NetDataManager::CoupleStoreHash() = data.Couple.Hash;
    // Cleared first, so that nothing of an earlier couple is left beside the new data.
    Player().Couple.Clear();
    SetCouple(data);
    // Costumes are put on one at a time, so the avatar must start bare or old pieces could remain.
    Player().EquipCoupleAvatar.Clear();
    for (int64_t costume : data.Couple.Equips) Player().EquipCoupleAvatar.EquipCostume(costume);
    // Only entering empties this inventory; a purchase later updates it without clearing.
    Player().CoupleCostumeInventoryInfo().Clear();
    Player().UpdateCostumeInventory(data.CoupleCostumes);

    // A reference to the stored cart, so the erasing below changes the cart itself and not a copy.
    // It has to follow the inventory update, because ownership is judged by the inventory.
    std::vector<int64_t>& cart = NetDataManager::CoupleCartNetData().coupleCostumeList = data.CartInfos;
    std::erase_if(cart, [](int64_t costume) {
        // Drops what the player already has for good, and costumes without a row in the client's
        // table, which the store couldn't describe.
        return IsOwnedForGood(costume) || !CoupleStoreUtility::GetCoupleCostumeTableData(costume);
    });
}

PendingRequest ShoppingMallPacket::RequestBuyCoupleCostume(const std::vector<CoupleCostumeBuyInfo>& buyCostumeList,
                                                           bool useCart, const Shared<OwnObtainItemInfo>& coupon,
                                                           const Shared<OwnObtainItemInfo>& ticket) {
    // As in the costume mall, an empty purchase isn't sent and the caller gets NotSent.
    if (buyCostumeList.empty()) return PendingRequest::NotSent();
    CoupleCostumeBuyReq request{.UseCart = useCart, .UseCoupon = coupon != nullptr, .UseTicket = ticket != nullptr};
    // Each line also names its type, Couple_Costume, which the costume mall's request doesn't
    // carry.
    for (const CoupleCostumeBuyInfo& line : buyCostumeList)
        request.BuyCostumes.push_back({.Type = ObtainType::Couple_Costume,
                                       .Index = line.Index,
                                       .Period = static_cast<uint8_t>(line.PeriodType),
                                       .Sale = line.UseSale});
    if (coupon) request.CouponInfo = coupon->ServerItemInfo();
    if (ticket) request.TicketInfo = ticket->ServerItemInfo();
    return RequestChange(std::move(request));
}

// The inventory comes first: the cart is then cleared of everything owned for good, including what
// has just arrived. Done the other way round, the new costumes would stay in the cart.
static void TakeCostumes(const std::vector<CostumeInfo>& costumes) {
    Player().UpdateCostumeInventory(costumes);
    std::erase_if(NetDataManager::CoupleCartNetData().coupleCostumeList, &IsOwnedForGood);
}

void ShoppingMallPacket::RecvBuyCoupleCostume(CoupleCostumeBuyResult result, const CoupleCostumeBuyRes& data) {
    using enum CoupleCostumeBuyResult;
    // Handled ahead of the other refusals, because a parted couple has its own way of being told
    // and none of the answer's data is used.
    if (result == CoupleParted) return CoupleStoreUtility::ShowCoupleParted();
    if (result != Success) {
        NetworkUtility::ShowRefusal(SHOPPINGMALL_MINOR::BuyCoupleCostume, result,
                                    {{NotSold, "couplestore_pop_fail_msg_01"},
                                     {Owned, "couplestore_pop_fail_msg_02"},
                                     {PriceChanged, "couplestore_pop_fail_msg_03"},
                                     {NotEnoughMoney, "couplestore_pop_fail_msg_07"},
                                     {InvalidCoupon, "couplestore_pop_fail_msg_08"},
                                     {InvalidTicket, "couplestore_error_02"},
                                     {Expired, "couplestore_error_03"}});
        // The refusal still brings costumes. Taking them over updates the inventory and removes
        // those owned for good from the cart, so the player isn't led to try the same purchase
        // again.
        if (result == Owned) TakeCostumes(data.Costumes);
        return;
    }
    Player().UpdateMonetaryInfo(data.Monetaries);
    Player().UpdateItemInventoryInfo(data.ItemList);
    // This answer's cart isn't read as in the costume mall; the local cart is trimmed by ownership
    // instead.
    TakeCostumes(data.Costumes);
    SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_couplestore_buy"));
}

// Sent on the way out of the store: a loss mustn't lead back into it.
PendingRequest ShoppingMallPacket::RequestSetCoupleShopCarts(const std::vector<int64_t>& costumeList) {
    return RequestChange(SetCoupleShopCartsReq{.CostumeIds = costumeList}, {.keepsScreens = true});
}

// Only a refusal needs a step here: the local cart is left alone, and success passes without a
// message.
void ShoppingMallPacket::RecvSetCoupleShopCarts(SetCoupleShopCartsResult result, const SetCoupleShopCartsRes&) {
    if (result != SetCoupleShopCartsResult::Success)
        NetworkUtility::ShowRefusal(SHOPPINGMALL_MINOR::SetCoupleShopCarts, result,
                                    {{SetCoupleShopCartsResult::CoupleParted, "couplestore_error_01"}});
}
