/*
 * Builds the sorted list of discount items, keeps one of them as the choice and hands it back on
 * confirm. Open stores the current choice and the callback, then UpdateList rebuilds all that
 * depends on the list from the derived popup's Items, Fits and Order. A tap travels from the cell
 * up to Select, which changes _selected and runs UpdateList again. The callback hears nothing
 * until OnClickConfirm, and a null choice means none.
 */
#include "client/mall/buy/PopSelectDiscountItem.h"

#include "client/items/OwnObtainItemInfo.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(DiscountItemList)
DESCRIBE(DiscountItemCell, _itemSlot, _nameText, _qtyText, _look, _lockObject, _selectObject, OnClickSelect)
DESCRIBE(PopSelectDiscountItem, _titleText, _usableCountText, _descriptText, _emptyText, _nonSelectOnObject,
         _listObject, _emptyObject, _scrollController, OnClickNonSelect, OnClickConfirm)

void DiscountItemCell::UpdateContent(const DiscountItem& item) {
    // Kept for OnClickSelect, which has to pass back the same object that the list holds, since
    // Select compares pointers. The table data needs no null check here because UpdateList leaves
    // out items without it.
    _own = item.own;
    const IObtainItemTableData& row = *_own->BaseTableData;
    _itemSlot->SetItemData(_own->BaseTableData, /*useOptionIconBtn=*/true);
    _nameText->SetText(row.ItemName());
    _qtyText->SetText(
        ObtainTableUtility::GetLanguage_ObtainQtyText(row.QtyViewType, _own->qty, _own->expireTime, _own->isInfinity));
    _look->SetAlpha(item.isActive ? 1 : 0.5f);
    _lockObject->SetActive(!item.isActive);
    _selectObject->SetActive(item.isSelect);
}

void DiscountItemCell::OnClickSelect() { GetComponentInParent<PopSelectDiscountItem>()->Select(_own); }

void PopSelectDiscountItem::Open(const std::string& title, const OwnItem& current,
                                 Action<void(const OwnItem&)> onSelect) {
    OpenPop();
    _titleText->SetText(title);
    _selected = current;
    _onSelect = std::move(onSelect);
    UpdateList(/*picksFirst=*/false);
}

// What will soon be lost is to be used first.
std::vector<int64_t> PopSelectDiscountItem::Order(const OwnItem& item) const {
    // Compared element by element, and false sorts before true: {0, 500} comes before {0, 900},
    // and both before an item that never expires, {1, ...}.
    return {item->isInfinity, item->expireTime.ticks};
}

void PopSelectDiscountItem::UpdateList(bool picksFirst) {
    std::vector<DiscountItem> items;
    // Items may return expired or used up entries, but no null pointer, as each one is read at
    // once.
    for (const OwnItem& item : Items())
        if (item->BaseTableData && item->CheckExpireTime() && item->qty > 0) items.push_back({item, Fits(item)});
    // Items that fit come first whatever their Order says, because false sorts before true in the
    // pair. Equal keys keep the sequence in which Items returned them.
    std::ranges::stable_sort(items, {},
                             [this](const DiscountItem& item) { return std::pair(!item.isActive, Order(item.own)); });

    OwnItem selected;
    // After the sort the first item fits if any does, so looking at items[0] is enough.
    if (picksFirst && !items.empty() && items[0].isActive) selected = items[0].own;
    for (DiscountItem& item : items) {
        // ItemEquals instead of a pointer comparison lets the choice survive when the list holds
        // other objects for the same item. A choice that is gone or no longer fits matches
        // nothing, so _selected becomes null below.
        if (!picksFirst && _selected && item.isActive && item.own->ItemEquals(*_selected)) selected = item.own;
        item.isSelect = selected && item.own == selected;
    }
    _selected = selected;

    _usableCountText->SetText(CountText(static_cast<int>(std::ranges::count(items, true, &DiscountItem::isActive))));
    _emptyText->SetText(EmptyText());
    _emptyObject->SetActive(items.empty());
    _listObject->SetActive(!items.empty());
    // The list is moved away here, so the count and the empty checks have to come before.
    _scrollController->LoadData(std::move(items));
    _nonSelectOnObject->SetActive(!_selected);
    _descriptText->SetText(Description(_selected));
}

// One that doesn't fit only says what it does.
void PopSelectDiscountItem::Select(const OwnItem& item) {
    if (item && !Fits(item)) return _descriptText->SetText(Description(item));
    // Tapping the chosen item again clears it. OnClickNonSelect relies on this by passing
    // _selected itself, so item may be a reference to the field assigned here and must not be read
    // afterwards.
    _selected = _selected == item ? nullptr : item;
    UpdateList(/*picksFirst=*/false);
}

void PopSelectDiscountItem::OnClickConfirm() {
    // An item can expire while the popup is open. Then nothing is confirmed: the best one that
    // still fits is chosen instead, and the popup stays open so that the player sees the change
    // and confirms again.
    if (_selected && !_selected->CheckExpireTime()) {
        SnackMessageUtility::SetSnackMessage(ExpiredText());
        return UpdateList(/*picksFirst=*/true);
    }
    _onSelect(_selected);
    ClosePop();
}
