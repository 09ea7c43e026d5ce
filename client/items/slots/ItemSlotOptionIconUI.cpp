#include "client/items/slots/ItemSlotOptionIconUI.h"

#include "client/data/tables/CostumeTables.h"
#include "client/items/ObtainItemUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

DESCRIBE(ItemSlotOptionIconUI, _optionIconGroups, _group_Costume_SetIcon, _group_Costume_DecoIcon,
         _group_EventBox_ViewIcon, _gameroomSkinFreeIcon, _gameroomSkinFixIcon, _optionBtns, _costume_DecoThumbImage,
         _decoSprite, _decoEmptySprite, OnClick_CostumeDeco, OnClick_EventBox)

void ItemSlotOptionIconUI::InitializeUI() {
    _itemTableData = nullptr;
    _onClickItemDecoSlot = nullptr;
    _useIconBtn = false;
    for (const Ref<SceneObject>& group : _optionIconGroups) group->SetActive(false);
    SetIconBtnInteractable(false);
}

void ItemSlotOptionIconUI::UpdateUI(const ItemRow& itemTableData, bool useBtn, int64_t decoIndex) {
    InitializeUI();
    _itemTableData = itemTableData;
    if (auto costume = itemTableData.As<CostumeCSVData>()) {
        _group_Costume_SetIcon->SetActive(costume->IsSetCostume());
        _group_Costume_DecoIcon->SetActive(costume->HasDecoSlot);
        _costume_DecoThumbImage->SetSprite(decoIndex > 0 ? _decoSprite : _decoEmptySprite);
        _useIconBtn = useBtn && costume->HasDecoSlot;
    } else if (itemTableData.As<ItemEventBoxCSVData>()) {
        _group_EventBox_ViewIcon->SetActive(true);
        _useIconBtn = useBtn;
    } else if (auto skin = itemTableData.As<ItemGameRoomSkinCSVData>()) {
        _gameroomSkinFreeIcon->SetActive(skin->SkinType == ItemGameRoomSkinType::Free);
        _gameroomSkinFixIcon->SetActive(skin->SkinType != ItemGameRoomSkinType::Free);
    }
    SetIconBtnInteractable(true);
}

// Where it isn't a button, a touch on it is one on the slot.
void ItemSlotOptionIconUI::SetIconBtnInteractable(bool interactable) {
    for (const Ref<Button>& button : _optionBtns) button->GetObject().SetActive(interactable && _useIconBtn);
}

void ItemSlotOptionIconUI::OnClick_CostumeDeco() {
    if (_onClickItemDecoSlot)
        _onClickItemDecoSlot(_itemTableData);
    else
        ObtainItemUtility::OpenItemDecoSlot(_itemTableData);
}

void ItemSlotOptionIconUI::OnClick_EventBox() { ObtainItemUtility::OpenItemDetail(_itemTableData); }
