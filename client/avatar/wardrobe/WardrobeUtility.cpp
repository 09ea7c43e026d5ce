/*
 * Holds the rules for keeping a tried outfit and for putting decorations on costumes or taking
 * them off. The leaving check works on copies of the worn and the shown outfit and changes the
 * worn one only by a request. The decoration functions test everything they can locally, then send
 * their request at once or after a confirmation.
 */
#include "client/avatar/wardrobe/WardrobeUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarPacket.h"
#include "client/avatar/CostumeDecoUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using LanguageUtility::GetDescription;

static AvatarPacket& Service() { return PacketManager::GetPacketProc<AvatarPacket>(); }

// Whether there was any.
static bool RemoveExpired(EquipAvatarInfo& outfit) {
    bool hasExpired = false;
    for (const CostumeTypeIndexPair& costume : outfit.GetEquipAllCostumeList()) {
        // A costume counts as expired here when the inventory no longer contains it.
        if (NetDataManager::PlayerData().CostumeInventoryInfo().Contains(costume.typeIndex())) continue;
        outfit.RemoveCostume(costume.typeIndex());
        hasExpired = true;
    }
    return hasExpired;
}

Task<MessageBoxAnswer> WardrobeUtility::AskCostumeChange() {
    co_return co_await MessageBoxUtility::AskConfirmCancel(GetDescription("notice_pop_costume_change"));
}

// True means that the caller may leave. Any answer other than confirm or cancel, and a failed
// request, yield false and keep the player where he is.
Task<bool> WardrobeUtility::CheckCloseAndAvatarChange(EquipAvatarInfo shown, Question ask) {
    EquipAvatarInfo worn = NetDataManager::PlayerData().EquipAvatar;
    // Both outfits are stripped, each in its own call; joined directly by || the second call would
    // be skipped whenever the first found something.
    bool hasWornExpired = RemoveExpired(worn), hasShownExpired = RemoveExpired(shown);
    bool mustChange = hasWornExpired || hasShownExpired;
    // Compared after the stripping, so expired costumes alone raise no question. If A has run out
    // and both outfits are otherwise alike, they match here, and the outfit without A is sent
    // unasked.
    if (!worn.AvatarCompare(shown)) {
        MessageBoxAnswer answer = co_await ask();
        if (answer != MessageBoxAnswer::Confirm && answer != MessageBoxAnswer::Cancel) co_return false;
        // Cancel discards the shown outfit but still goes on to the request if something had
        // expired.
        if (answer == MessageBoxAnswer::Confirm) {
            worn = shown;
            mustChange = true;
        }
    }
    if (!mustChange) co_return true;
    co_return co_await Service().RequestCostumeWear(worn).Succeeds();
}

bool WardrobeUtility::CheckExpireTime(const OwnCostumeInfo& costume) {
    // Despite the name, true means that the costume can still be used; otherwise the player is
    // told and the caller should stop.
    if (costume.CheckExpireTime()) return true;
    MessageBoxUtility::MessageBoxConfirm(GetDescription("msg_dressroom_period_expired"));
    return false;
}

void WardrobeUtility::EquipDeco(const OwnCostumeInfo& costume, const TableRow<ItemCostumeDecoCSVData>& deco) {
    if (!CheckExpireTime(costume)) return;
    if (costume.DecoIndex == deco->Index)
        return SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_deco_equip_fail2"));
    // At least one of the decoration must be in the inventory, and this is tested before the price
    // so that the nearer reason is the one shown.
    if (NetDataManager::PlayerData().ItemInventoryInfo().GetItemTotalQty(deco->ObtainType, deco->Index) < 1)
        return SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_deco_equip_fail1"));
    if (!StoreProductUtility::CheckBuyPrice(CostumeDecoUtility::CostumeDecoEquipPriceType,
                                            CostumeDecoUtility::CostumeDecoEquipPrice))
        return;
    // Only the two numbers are captured, by value: the request may run after the confirmation,
    // when the costume and the table row passed in may be gone.
    auto request = Action<void()>::WithoutOwner(
        [costume = costume.itemId, deco = deco->Index] { Service().RequestEquipCostumeDeco(costume, deco); });
    // A bare costume is decorated at once; only replacing a decoration needs a confirmation.
    if (!costume.HasDeco()) return request();
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("deco_equip_confirm_msg"), request);
}

void WardrobeUtility::RemoveDeco(const OwnCostumeInfo& costume, const TableRow<ItemCostumeDecoCSVData>& deco) {
    if (!CheckExpireTime(costume)) return;
    if (!costume.HasDeco()) return SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_deco_equip_fail2"));
    // A decoration that isn't the one on the costume is ignored without a message.
    if (costume.DecoIndex != deco->Index) return;
    // Copies the numbers for the same reason as in EquipDeco, but here the request always waits
    // for the confirmation.
    auto request = Action<void()>::WithoutOwner(
        [costume = costume.itemId, deco = deco->Index] { Service().RequestRemoveCostumeDeco(costume, deco); });
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("deco_equip_delete_msg"), request);
}
