/*
 * Shows one material in an item slot, locked until it is gathered, and answers a touch with the
 * material's message.
 */
#include "client/avatar/growth/CollectionPoolItem.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/ui/messages/SnackMessageUtility.h"

DESCRIBE(CollectionPoolItem, _baseItem)

void CollectionPoolItem::SetData(const CollectionUtility::MaterialData& material, bool isGathered) {
    // Kept here because the touch comes later; when the cell is filled again, the touch tells the
    // newest message.
    _snackMsg = material.msg;
    _baseItem->SetItemData(material.obtainItemTableData, /*useOptionIconBtn=*/true);
    _baseItem->SetActiveSlotLock(!isGathered);
    _baseItem->SetEventCallback_SlotSelect({this, &CollectionPoolItem::OnClickSnackMsg});
}

void CollectionPoolItem::OnClickSnackMsg(const ObtainTableUtility::ItemRow&) {
    SnackMessageUtility::SetSnackMessage(_snackMsg, 1);
}
