/*
 * Shows one costume in a slot with marks for worn and selected. SetData sets the worn mark but not
 * the selection, which stays as it was until the owner calls SetSelect, so a reused item needs
 * both calls.
 */
#include "client/stages/story/academy/buffs/StarAcademy_StageUI_DressCodeScrollItem.h"

#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(StarAcademy_StageUI_DressCodeScrollItem, _slotUI, _selectionObject, _equipObject, OnClickDressCode)

void StarAcademy_StageUI_DressCodeScrollItem::SetData(int64_t costumeIndex, bool isWorn,
                                                      Action<void(int64_t)> onSelect) {
    _currentCostumeIndex = costumeIndex;
    _onSelect = std::move(onSelect);
    _slotUI->SetItemData(ObtainTableUtility::GetObtainItemTableData(ObtainType::Costume, costumeIndex),
                         /*useOptionIconBtn=*/true);
    _equipObject->SetActive(isWorn);
}

void StarAcademy_StageUI_DressCodeScrollItem::SetSelect(bool isSelected) { _selectionObject->SetActive(isSelected); }
