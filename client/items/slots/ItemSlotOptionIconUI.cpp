/*
 * Lights the small icons of an item slot that fit the row it is given: costume, event box or room
 * skin. UpdateUI first clears the last item through InitializeUI, then turns on the matching
 * groups and notes in _useIconBtn whether the icons may be pressed, which SetIconBtnInteractable
 * applies to the buttons. The click handlers work on the row kept in _itemTableData.
 */
#include "client/items/slots/ItemSlotOptionIconUI.h"

#include "client/data/tables/CostumeTables.h"
#include "client/items/ObtainItemUtility.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

DESCRIBE(ItemSlotOptionIconUI, _optionIconGroups, _group_Costume_SetIcon, _group_Costume_DecoIcon,
         _group_EventBox_ViewIcon, _gameroomSkinFreeIcon, _gameroomSkinFixIcon, _optionBtns, _costume_DecoThumbImage,
         OnClick_CostumeDeco, OnClick_EventBox)

// It also says where on the body the decoration belongs.
static Shared<Sprite> DecoSprite(CostumeSlotType decoType, int64_t decoIndex) {
    if (decoType == CostumeSlotType::None) return nullptr;
    // An index of 0 or below picks the picture of an empty place. The index isn't part of the
    // name, so decorations of one type share a picture.
    const char* name = decoIndex > 0 ? "Item_Costume_Deco_{0}_{1}" : "Item_Costume_Deco_Empty_{0}_{1}";
    return ResourceLoad::Load<Sprite>("Item/Option/" + Format(name, static_cast<int>(decoType), EnumName(decoType)));
}

void ItemSlotOptionIconUI::InitializeUI() {
    _itemTableData = nullptr;
    // UpdateUI comes through here too, so a callback has to be set again after each update.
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
        _costume_DecoThumbImage->SetSprite(DecoSprite(costume->DecoType(), decoIndex));
        // A costume without a place for a decoration gets no button, even when the slot asks for
        // one.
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
    // The callback gets a copy of the row, so refreshing this slot from within it doesn't empty
    // the row it was given.
    if (_onClickItemDecoSlot)
        _onClickItemDecoSlot(ItemRow(_itemTableData));
    else
        ObtainItemUtility::OpenItemDecoSlot(_itemTableData);
}

void ItemSlotOptionIconUI::OnClick_EventBox() { ObtainItemUtility::OpenItemDetail(_itemTableData); }
