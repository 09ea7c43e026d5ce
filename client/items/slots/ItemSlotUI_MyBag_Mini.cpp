/*
 * Fills a bag slot and, for pieces of a decoration, compares the owned quantity with NeedNum to
 * set a gauge, a mark and the quantity text.
 */
#include "client/items/slots/ItemSlotUI_MyBag_Mini.h"

#include "client/data/tables/CostumeTables.h"
#include "engine/core/Format.h"
#include "engine/ui/Slider.h"

DESCRIBE(ItemSlotUI_MyBag_Mini, _itemSlotUI, _gauge, _noticeIconObject)

void ItemSlotUI_MyBag_Mini::SetItemData_Own(const BaseItemSlotUI::OwnItem& ownItemInfo) {
    _itemSlotUI->SetItemData_Own(ownItemInfo, {.useOptionIconBtn = true});
    auto pieces = ownItemInfo ? ownItemInfo->GetTableData<ItemCostumeDecoPieceCSVData>() : nullptr;
    const bool isEnough = pieces && ownItemInfo->qty >= pieces->NeedNum;
    _gauge->GetObject().SetActive(bool(pieces));
    _noticeIconObject->SetActive(isEnough);
    if (!pieces) return;
    // With 3 of 10 pieces the gauge stands at 0.3. With 12 of 10 it stops at 1, while the text
    // still says 12/10.
    _gauge->SetValue(isEnough ? 1 : static_cast<float>(ownItemInfo->qty) / pieces->NeedNum);
    _itemSlotUI->SetObtainQtyText_Custom(Format("{0:n0}/{1:n0}", ownItemInfo->qty, pieces->NeedNum));
}
