/*
 * Draws an item slot: background, picture, name, quantity, lock and touch handling. Each filling
 * starts from InitializeUI, which wipes the slot, and then adds its parts, so whatever a caller
 * sets on top, such as a callback or a quantity, has to follow the filling. SetItemData_Own builds
 * on the plain filling and also remembers the owned item, whose expiry then governs the lock and
 * the buttons. The quantity setters end in SetObtainQtyText_Custom, and the touch setters in
 * SetSelectable.
 */
#include "client/items/slots/BaseItemSlotUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/OwnCostumeInfo.h"
#include "client/mall/ShoppingMallUtility.h"
#include "client/ui/widgets/Countdown.h"
#include "client/ui/widgets/ImageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE_ENUM(BaseItemSlotUI::ItemSlotType, None, Mini, Normal)
DESCRIBE(BaseItemSlotUI, _itemSlotType, _itemSlotEmptyGroup, _itemSlotGroup, _itemSlotBgImage, _itemThumbImage,
         _optionUI, _itemSlotSelectIcon, _itemSlotSelectBtn, _selectLockObject, _itemNameText, _itemQtyText,
         _qtyZeroColor, _hasOwnItemQtyColor, _defaultItemQtyColor, OnClickSelectSlot)
DESCRIBE(BaseItemSlotUI_Mini)
DESCRIBE(BaseItemSlotUI_Normal)

static void Show(const Ref<TextLabel>& label, std::string text) {
    // A slot may lack a label, and then the text is dropped. An empty text hides the label's
    // object as well.
    if (!label) return;
    label->GetObject().SetActive(!text.empty());
    label->SetText(std::move(text));
}

// Returns the slot to a blank state, so that nothing of the former item shows through. The flag
// chooses between the group for a filled slot and the one for an empty slot.
void BaseItemSlotUI::InitializeUI(bool useItemSlot) {
    _curItemTableData = nullptr;
    _curOwnItemInfo = nullptr;
    _useExpireTimeCheck = false;
    _optionUI->InitializeUI();
    _itemSlotEmptyGroup->SetActive(!useItemSlot);
    _itemSlotGroup->SetActive(useItemSlot);
    ImageUtility::ShowSprite(_itemSlotBgImage, nullptr);
    ImageUtility::ShowSprite(_itemThumbImage, nullptr);
    Show(_itemNameText, "");
    // Stopped before the text is cleared, so that the countdown of the former item doesn't write
    // into the label again.
    if (_itemQtyText) Countdown::Stop(*_itemQtyText);
    Show(_itemQtyText, "");
    _selectLockObject->SetActive(false);
    SetActiveSelectIcon(false);
    // Without a callback the button is off, so a slot just filled doesn't react to touches until a
    // new callback is set.
    SetEventCallback_SlotSelect(nullptr);
}

static void CountDown(TextLabel& label, DateTime end) {
    // The lambda captures nothing, so it depends on no object that could go away while the
    // countdown runs.
    auto format = [](TimeSpan left) { return ShoppingMallUtility::ToStringRemaindTime(left, /*isInfinity=*/false); };
    Countdown::Show(label, {.end = end,
                            .format = Action<std::string(TimeSpan)>::WithoutOwner(format),
                            .endKey = "costume_period_expired"});
}

// Whole fillings

void BaseItemSlotUI::SetItemData(const ItemRow& itemTableData, bool useOptionIconBtn, int64_t decoIndex) {
    if (!itemTableData) return SetItemData_Empty();
    SetItemData_OnlySlotBg(itemTableData);
    SetItemData_Thumb(ObtainTableUtility::GetSprite_ObtainItemThumb(itemTableData));
    // Only the Normal slot takes its name from the table; on the other types the name stays hidden
    // after this filling.
    if (_itemSlotType == ItemSlotType::Normal) SetItemData_Name(itemTableData->ItemName());
    _optionUI->UpdateUI(itemTableData, useOptionIconBtn, decoIndex);
}

void BaseItemSlotUI::SetItemData(const ObtainItemInfo& reward, bool useOptionIconBtn) {
    ItemRow row = reward.TableData();
    SetItemData(row, useOptionIconBtn);
    // An unknown item has already left the slot empty, and there is no row to say how the quantity
    // should be written.
    if (row) SetObtainQtyText(row->QtyViewType, reward.Qty, reward.PeriodMin);
}

void BaseItemSlotUI::SetItemData_Own(const OwnItem& ownItemInfo, OwnOptions options) {
    if (!ownItemInfo || !ownItemInfo->BaseTableData) return SetItemData_Empty();
    const OwnObtainItemInfo& item = *ownItemInfo;
    // Null for an item that isn't a costume, which then gets a decoIndex of 0.
    auto* costume = dynamic_cast<const OwnCostumeInfo*>(&item);
    SetItemData(item.BaseTableData, options.useOptionIconBtn, costume ? costume->DecoIndex : 0);
    // Has to follow SetItemData, whose reset clears the owned item.
    _curOwnItemInfo = ownItemInfo;
    if (options.useQtyText) {
        SetObtainQtyText(item.BaseTableData->QtyViewType, item.qty, item.expireTime, item.isInfinity);
        // Comes after the text is set, because setting it stops a running countdown. Items without
        // an end keep the plain text.
        if (item.BaseTableData->QtyViewType == ItemQtyViewType::Period && !item.isInfinity)
            CountDown(*_itemQtyText, item.expireTime);
    }
    // Set before the lock, since IsExpired reads the flag; an expired item is therefore locked at
    // once, although isLock is false here.
    _useExpireTimeCheck = options.useExpireTimeCheck;
    if (_useExpireTimeCheck) SetActiveSlotLock(/*isLock=*/false, /*isLockOptionBtn=*/true);
}

void BaseItemSlotUI::SetItemData_Custom(Shared<Sprite> slotBg, Shared<Sprite> itemThumb, const std::string& itemName) {
    InitializeUI(/*useItemSlot=*/true);
    SetItemData_SlotBg(std::move(slotBg));
    SetItemData_Thumb(std::move(itemThumb));
    SetItemData_Name(itemName);
}

void BaseItemSlotUI::SetItemData_Custom(SharedDefine_SponsorChance::SponsorChanceRewardGrade gradeType,
                                        const ItemRow& itemTableData) {
    using SharedDefine_SponsorChance::SponsorChanceRewardGrade;
    // Draws the background from the table first; the grade then replaces it. Without a row the
    // slot is already empty, and the grade must not put a background on it.
    SetItemData(itemTableData, /*useOptionIconBtn=*/true);
    if (!itemTableData) return;
    switch (gradeType) {
    case SponsorChanceRewardGrade::Special: return SetItemData_SlotBg(ItemSlotBgType::Luxury);
    case SponsorChanceRewardGrade::Normal: return SetItemData_SlotBg(ItemSlotBgType::Normal);
    default: return SetItemData_SlotBg(ItemSlotBgType::None);
    }
}

void BaseItemSlotUI::SetItemData_OnlySlotBg(const ItemRow& itemTableData) {
    InitializeUI(/*useItemSlot=*/true);
    // Assigned after the reset, which would clear it. This row is what the select callback
    // receives on a touch.
    _curItemTableData = itemTableData;
    if (itemTableData) SetItemData_SlotBg(itemTableData->ItemSlotBgType);
}

void BaseItemSlotUI::SetItemData_Empty() { InitializeUI(/*useItemSlot=*/false); }

// Parts of them

void BaseItemSlotUI::SetItemData_SlotBg(Shared<Sprite> sprite) {
    ImageUtility::ShowSprite(_itemSlotBgImage, std::move(sprite));
}
void BaseItemSlotUI::SetItemData_SlotBg(ItemSlotBgType slotBgType) {
    // A slot without a type has no frame, so its background is cleared whatever was asked for.
    if (_itemSlotType == ItemSlotType::None) return SetItemData_SlotBg(Shared<Sprite>());
    SetItemData_SlotBg(_itemSlotType == ItemSlotType::Mini ? ObtainTableUtility::GetSprite_SlotBgMini(slotBgType)
                                                           : ObtainTableUtility::GetSprite_SlotBg(slotBgType));
}
void BaseItemSlotUI::SetItemData_Thumb(Shared<Sprite> sprite) {
    ImageUtility::ShowSprite(_itemThumbImage, std::move(sprite));
}
void BaseItemSlotUI::SetItemData_Name(const std::string& name) { Show(_itemNameText, name); }

void BaseItemSlotUI::SetBaseItem_Alpha(float alpha) {
    for (const Ref<Image>& image : {_itemSlotBgImage, _itemThumbImage}) image->SetAlpha(alpha);
}

// The quantity

void BaseItemSlotUI::SetObtainQtyText(ItemQtyViewType qtyViewType, int qty, int periodMin, bool isInfinity,
                                      bool useColor) {
    // The colour for none applies only if the caller wants it: a count of 0 with useColor gets
    // _qtyZeroColor, and without it the default colour.
    SetObtainQtyText_Custom(ObtainTableUtility::GetLanguage_ObtainQtyText(qtyViewType, qty, periodMin, isInfinity),
                            useColor && qty < 1 ? _qtyZeroColor : _defaultItemQtyColor);
}
void BaseItemSlotUI::SetObtainQtyText(ItemQtyViewType qtyViewType, int qty, DateTime expireTime, bool isInfinity,
                                      bool useColor) {
    SetObtainQtyText_Custom(ObtainTableUtility::GetLanguage_ObtainQtyText(qtyViewType, qty, expireTime, isInfinity),
                            useColor && qty < 1 ? _qtyZeroColor : _defaultItemQtyColor);
}
void BaseItemSlotUI::SetObtainQtyText_Own() {
    SetObtainQtyText_Custom(LanguageUtility::GetDescription("costume_period_own"), _hasOwnItemQtyColor);
}
void BaseItemSlotUI::SetObtainQtyText_Custom(std::string text) {
    SetObtainQtyText_Custom(std::move(text), _defaultItemQtyColor);
}
void BaseItemSlotUI::SetObtainQtyText_Custom(std::string text, Color color) {
    // A text set by hand replaces a countdown, which would otherwise write over it.
    Countdown::Stop(*_itemQtyText);
    Show(_itemQtyText, std::move(text));
    _itemQtyText->SetColor(color);
}

// Touches

void BaseItemSlotUI::SetEventCallback_SlotSelect(Action<void(const ItemRow&)> onSelect) {
    _onClickItemSlotSelect = std::move(onSelect);
    // The callback is stored first, because SetSelectable looks at it. An expired item keeps its
    // callback but can't be touched.
    SetSelectable(!IsExpired());
}
// Otherwise touches go on to what lies behind.
void BaseItemSlotUI::SetSelectable(bool isSelectable) {
    // Both are needed, so asking for a selectable slot has no effect while nobody listens.
    isSelectable = isSelectable && _onClickItemSlotSelect;
    _itemSlotSelectBtn->SetEnabled(isSelectable);
    // Disabling the button isn't enough on its own: its graphic must also stop catching touches
    // for them to pass through.
    _itemSlotSelectBtn->GetComponent<Graphic>()->SetTouchable(isSelectable);
}
void BaseItemSlotUI::SetActiveSelectIcon(bool active) { _itemSlotSelectIcon->SetActive(active); }

void BaseItemSlotUI::SetActiveSlotLock(bool isLock, bool isLockOptionBtn) {
    // Passing false can't unlock an expired item.
    isLock |= IsExpired();
    _selectLockObject->SetActive(isLock);
    // The two buttons are separate: a plain lock on an item that hasn't expired turns off the slot
    // but leaves the option button on. An expired item turns off both.
    SetItemSlotButtonAll_Interactable(!isLock, !isLockOptionBtn && !IsExpired());
}

void BaseItemSlotUI::SetItemSlotButtonAll_Interactable(bool itemActive, bool optionBtnActive) {
    SetSelectable(itemActive);
    _optionUI->SetIconBtnInteractable(optionBtnActive);
}
