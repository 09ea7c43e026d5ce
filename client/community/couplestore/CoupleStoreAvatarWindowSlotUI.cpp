/*
 * Shows the costume tried on in one slot, as empty, owned or for sale, and passes touches to the
 * store's UI above it. SetSlotData keeps the costume, and both handlers hand on that same row, so
 * it decides what a touch refers to.
 */
#include "client/community/couplestore/CoupleStoreAvatarWindowSlotUI.h"

#include "client/community/CoupleCostumeInventoryInfo.h"
#include "client/community/couplestore/CoupleStoreUI.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

DESCRIBE(CoupleStoreAvatarWindowSlotUI, _slotType, _baseItemSlotUI, _slotEmptyThumbObject, _cartIconObject, OnClickBuy)

void CoupleStoreAvatarWindowSlotUI::SetSlotData(const CoupleStoreUtility::CostumeRow& costume) {
    const CoupleCostumeInventoryInfo& owned = NetDataManager::PlayerData().CoupleCostumeInventoryInfo();
    // Ownership is looked up at each call, so after a purchase the slot must be set again before
    // its cart disappears.
    const bool isOwned = costume && owned.Contains(costume->Index);
    _curCoupleCostumeTableData = costume;
    _slotEmptyThumbObject->SetActive(!costume);
    _cartIconObject->SetActive(costume && !isOwned);
    // Leaves before the select callback is set, as there is no costume to take off.
    if (!costume) return _baseItemSlotUI->SetItemData_Empty();
    // An owned costume is shown from the inventory's entry, another from its table row.
    if (isOwned)
        _baseItemSlotUI->SetItemData_Own(owned.GetCoupleCostumeInfo(costume->Index));
    else
        _baseItemSlotUI->SetItemData(costume);
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &CoupleStoreAvatarWindowSlotUI::OnSelect});
}

void CoupleStoreAvatarWindowSlotUI::OnSelect() {
    // Looks for the store's UI among its parents, so the slot has to sit below one.
    GetComponentInParent<CoupleStoreUI>()->OnSelectCostume(_curCoupleCostumeTableData);
}

void CoupleStoreAvatarWindowSlotUI::OnClickBuy() {
    GetComponentInParent<CoupleStoreUI>()->OnBuyCostume(_curCoupleCostumeTableData);
}
