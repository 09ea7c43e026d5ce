#pragma once

#include "client/items/ObtainItemInfo.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/items/slots/ItemSlotOptionIconUI.h"
#include "engine/core/Vector.h"

class TextLabel;

// A slot with an item, a money or a point. The styles `item-slot` (small) and `item-card` (large, with the name) make
// one of a rectangle; the screen holds it and fills it:
//
//     <Rect name="Prize" style="item-slot" position="0 8"/>
//
//     _prize->SetItemData(ObtainItemInfo(gift));                               // with its count or its time
//     _prize->SetEventCallback_SlotSelect({this, &PopMailBox::OnClickPrize});  // after that: each filling forgets it
//
// A list of rewards is an ObtainItemListUI.
class BaseItemSlotUI : public CommonBehaviour {
    COMPONENT(BaseItemSlotUI, CommonBehaviour)
public:
    enum class ItemSlotType { None, Mini, Normal };
    using ItemRow = ObtainTableUtility::ItemRow;
    using OwnItem = Shared<OwnObtainItemInfo>;
    struct OwnOptions {
        bool useOptionIconBtn = false;
        bool useQtyText = true;
        bool useExpireTimeCheck = true; // an expired one is locked
    };

    // What it shows. An item that the tables don't know leaves the slot empty.
    void SetItemData(const ItemRow& itemTableData, bool useOptionIconBtn = false, int64_t decoIndex = 0);
    void SetItemData(const ObtainItemInfo& reward, bool useOptionIconBtn = false);
    void SetItemData_Own(const OwnItem& ownItemInfo, OwnOptions options);
    void SetItemData_Own(const OwnItem& ownItemInfo) { SetItemData_Own(ownItemInfo, OwnOptions()); }
    void SetItemData_Custom(Shared<Sprite> slotBg, Shared<Sprite> itemThumb, const std::string& itemName = "");
    void SetItemData_Custom(SharedDefine_SponsorChance::SponsorChanceRewardGrade gradeType,
                            const ItemRow& itemTableData); // a sponsor's reward
    void SetItemData_OnlySlotBg(const ItemRow& itemTableData);
    void SetItemData_Empty();

    // Parts of that.
    void SetItemData_SlotBg(Shared<Sprite> sprite);
    void SetItemData_SlotBg(ItemSlotBgType slotBgType);
    void SetItemData_Thumb(Shared<Sprite> sprite);
    void SetItemData_Name(const std::string& name);
    void SetBaseItem_Alpha(float alpha);

    // The line in its corner: a count or a time. With `useColor` a count of none is red.
    void SetObtainQtyText(ItemQtyViewType qtyViewType, int qty, int periodMin, bool isInfinity = false,
                          bool useColor = false);
    void SetObtainQtyText(ItemQtyViewType qtyViewType, int qty, DateTime expireTime, bool isInfinity = false,
                          bool useColor = false);
    void SetObtainQtyText_Own(); // "owned"
    void SetObtainQtyText_Custom(std::string text);
    void SetObtainQtyText_Custom(std::string text, Color color);

    // The whole slot is a button while somebody wants to hear of it.
    void SetEventCallback_SlotSelect(Action<void(const ItemRow&)> onSelect);
    void SetActiveSelectIcon(bool active);
    void SetActiveSlotLock(bool isLock, bool isLockOptionBtn = false); // an expired one stays locked
    void SetItemSlotButtonAll_Interactable(bool itemActive, bool optionBtnActive);

    ItemSlotOptionIconUI& Option() { return *_optionUI; }
    const ItemRow& CurItemTableData() const { return _curItemTableData; }

protected:
    void InitializeUI(bool useItemSlot);
    // Who hears of it may fill the slot anew.
    void OnClickSelectSlot() { _onClickItemSlotSelect(ItemRow(_curItemTableData)); }

    ItemSlotType _itemSlotType = ItemSlotType::None; // which frame it draws

private:
    void SetSelectable(bool isSelectable);
    bool IsExpired() const { return _useExpireTimeCheck && _curOwnItemInfo && !_curOwnItemInfo->CheckExpireTime(); }

    Ref<SceneObject> _itemSlotEmptyGroup, _itemSlotGroup;
    Ref<Image> _itemSlotBgImage, _itemThumbImage;
    Ref<ItemSlotOptionIconUI> _optionUI;
    Ref<SceneObject> _itemSlotSelectIcon, _selectLockObject;
    Ref<Button> _itemSlotSelectBtn;
    Ref<TextLabel> _itemNameText, _itemQtyText;
    Color _qtyZeroColor{1, 86 / 255.f, 86 / 255.f, 1};
    Color _hasOwnItemQtyColor{250 / 255.f, 183 / 255.f, 100 / 255.f, 1};
    Color _defaultItemQtyColor{1, 1, 1, 1};

    ItemRow _curItemTableData;
    OwnItem _curOwnItemInfo;
    Action<void(const ItemRow&)> _onClickItemSlotSelect;
    bool _useExpireTimeCheck = false;
};
DESCRIBED_ENUM(BaseItemSlotUI::ItemSlotType)

// The small one.
class BaseItemSlotUI_Mini : public BaseItemSlotUI {
    COMPONENT(BaseItemSlotUI_Mini, BaseItemSlotUI)
public:
    BaseItemSlotUI_Mini() { _itemSlotType = ItemSlotType::Mini; }
};

// The large one, which also says what the item is called.
class BaseItemSlotUI_Normal : public BaseItemSlotUI {
    COMPONENT(BaseItemSlotUI_Normal, BaseItemSlotUI)
public:
    BaseItemSlotUI_Normal() { _itemSlotType = ItemSlotType::Normal; }
};
