#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/items/ObtainTableUtility.h"

class Button;
class Image;

// What a slot says beside the picture: that a costume is a set or can be decorated, that a box can be looked into, and
// whether a room skin may be changed. The decoration and the box are buttons where the slot allows it.
class ItemSlotOptionIconUI : public CommonBehaviour {
    COMPONENT(ItemSlotOptionIconUI, CommonBehaviour)
public:
    using ItemRow = ObtainTableUtility::ItemRow;

    void InitializeUI(); // nothing
    void UpdateUI(const ItemRow& itemTableData, bool useBtn, int64_t decoIndex);
    void SetIconBtnInteractable(bool interactable); // as far as they are buttons now
    // In place of the preview of the decoration.
    void SetEventCallback_CustomItemDecoSlot(Action<void(const ItemRow&)> onDecoSlot) {
        _onClickItemDecoSlot = onDecoSlot;
    }

private:
    void OnClick_CostumeDeco();
    void OnClick_EventBox();

    std::vector<Ref<SceneObject>> _optionIconGroups;
    Ref<SceneObject> _group_Costume_SetIcon, _group_Costume_DecoIcon, _group_EventBox_ViewIcon;
    Ref<SceneObject> _gameroomSkinFreeIcon, _gameroomSkinFixIcon;
    std::vector<Ref<Button>> _optionBtns;
    Ref<Image> _costume_DecoThumbImage;

    ItemRow _itemTableData;
    bool _useIconBtn = false;
    Action<void(const ItemRow&)> _onClickItemDecoSlot;
};
