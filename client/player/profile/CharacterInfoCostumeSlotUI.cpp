/*
 * Draws the part of an outfit that belongs to one slot type. SetEmpty must run before a new
 * outfit, since SetData only ever fills.
 */
#include "client/player/profile/CharacterInfoCostumeSlotUI.h"

#include "client/avatar/CostumeUtility.h"
#include "client/avatar/EquipAvatarInfo.h"
#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(CharacterInfoCostumeSlotUI, _slotType, _itemSlot, _emptyObject)

void CharacterInfoCostumeSlotUI::SetEmpty() {
    _itemSlot->SetItemData_Empty();
    _emptyObject->SetActive(true);
}

void CharacterInfoCostumeSlotUI::SetData(const EquipCostumeInfo& costume) {
    TableRow<CostumeCSVData> row = CostumeUtility::GetCostumeTableData(costume.costumeIndex);
    if (!row || !row->ContainsSlotType(_slotType)) return;
    _emptyObject->SetActive(false);
    // Of a costume over two slots, one draws the item and the other just its background; neither
    // counts as empty.
    if (CostumeUtility::GetSetCostumeTopPartsType(row->CostumeSlotList) == _slotType)
        _itemSlot->SetItemData(row, /*useOptionIconBtn=*/false, costume.decoIndex);
    else
        _itemSlot->SetItemData_OnlySlotBg(row);
}
