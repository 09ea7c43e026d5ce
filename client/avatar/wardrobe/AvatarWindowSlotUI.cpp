/*
 * Shows what one slot of the avatar holds, and marks whether it is missing, for sale, changeable
 * or asked for. SetSlotData stores the costume, fills the item slot and then calls UpdateMarks,
 * which SetChoosable also uses when just the tapping changes. Taps go to the callbacks of the
 * surrounding group, which also tells by its onBuy whether missing costumes are for sale.
 */
#include "client/avatar/wardrobe/AvatarWindowSlotUI.h"

#include "client/avatar/CostumeInventoryInfo.h"
#include "client/avatar/CostumeUtility.h"
#include "client/avatar/wardrobe/AvatarWindowSlotGroup.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/StarAcademyUtility.h"

DESCRIBE(AvatarWindowSlotUI, _slotType, _baseItemSlotUI, _slotEmptyThumbObject, _notOwnedObject, _buyObject,
         _changeItemIcon, _dressCodeIconObject, OnClickBuy)

AvatarWindowSlotGroup& AvatarWindowSlotUI::Group() const { return *GetComponentInParent<AvatarWindowSlotGroup>(); }

bool AvatarWindowSlotUI::IsTopSlot() const {
    // Needs a costume, as it reads the row unchecked. ShowCostume runs only with one, and
    // UpdateMarks asks only when the costume is not owned, which an empty slot never is.
    return CostumeUtility::GetSetCostumeTopPartsType(_curCostumeTableData->CostumeSlotList) == _slotType;
}

void AvatarWindowSlotUI::SetSlotData(const TableRow<CostumeCSVData>& costume) {
    if (costume && !costume->ContainsSlotType(_slotType)) return;
    // Stored first, because ShowCostume and UpdateMarks both read it.
    _curCostumeTableData = costume;
    _slotEmptyThumbObject->SetActive(!costume);
    if (costume)
        ShowCostume();
    else
        _baseItemSlotUI->SetItemData_Empty();
    _baseItemSlotUI->SetEventCallback_SlotSelect({this, &AvatarWindowSlotUI::OnSelect});
    UpdateMarks();
}

void AvatarWindowSlotUI::ShowCostume() {
    // The other slots of a larger costume get the background alone.
    if (!IsTopSlot()) return _baseItemSlotUI->SetItemData_OnlySlotBg(_curCostumeTableData);
    const CostumeInventoryInfo& costumes = NetDataManager::PlayerData().CostumeInventoryInfo();
    // A costume the player lacks is drawn from its table row, an owned one from his inventory
    // entry, and only that one gets the callback for decorations.
    if (!costumes.Contains(_curCostumeTableData->Index))
        return _baseItemSlotUI->SetItemData(_curCostumeTableData, /*useOptionIconBtn=*/true);
    _baseItemSlotUI->SetItemData_Own(costumes.GetCostumeInfo(_curCostumeTableData->Index),
                                     {.useOptionIconBtn = true, .useQtyText = false, .useExpireTimeCheck = false});
    _baseItemSlotUI->Option().SetEventCallback_CustomItemDecoSlot({this, &AvatarWindowSlotUI::OnMyBagDecoSlot});
}

void AvatarWindowSlotUI::SetChoosable(bool isChoosable) {
    _isChoosable = isChoosable;
    UpdateMarks();
}

void AvatarWindowSlotUI::UpdateMarks() {
    // Until SetChoosable is called, a tap is allowed but no change icon is shown.
    bool canTap = _isChoosable.value_or(true);
    _baseItemSlotUI->SetItemSlotButtonAll_Interactable(canTap, canTap);
    bool isOwned = !_curCostumeTableData ||
                   NetDataManager::PlayerData().CostumeInventoryInfo().Contains(_curCostumeTableData->Index);
    // A costume over two slots is marked as missing once, on its top slot, while _isChoosable is
    // unset. After SetChoosable, with true or false, both slots carry the mark.
    const bool isMissing = !isOwned && (_isChoosable.has_value() || IsTopSlot()), isForSale = bool(Group().onBuy);
    _notOwnedObject->SetActive(isMissing && !isForSale);
    _buyObject->SetActive(isMissing && isForSale);
    // An empty slot counts as owned, so it offers a change as well.
    _changeItemIcon->SetActive(isOwned && _isChoosable.value_or(false));
    // This object is optional in the template, unlike the marks above.
    if (_dressCodeIconObject)
        _dressCodeIconObject->SetActive(_curCostumeTableData &&
                                        StarAcademyUtility::IsWantedCostume(_curCostumeTableData->Index));
}

void AvatarWindowSlotUI::OnSelect() { Group().onSelectSlot(_slotType, _curCostumeTableData); }
void AvatarWindowSlotUI::OnMyBagDecoSlot() { Group().onCostumeDecoChange(_curCostumeTableData); }
// The buy object appears only if onBuy was set when the marks were last updated, so set it before
// filling the slots.
void AvatarWindowSlotUI::OnClickBuy() { Group().onBuy(_curCostumeTableData); }
