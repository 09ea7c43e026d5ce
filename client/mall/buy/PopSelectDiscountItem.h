#pragma once

#include "client/mall/buy/CostumeOffer.h"
#include "client/ui/PopUpBase.h"
#include "client/ui/lists/TableViewController.h"

class BaseItemSlotUI;
class CanvasGroup;
class TextLabel;

// One of the player's coupons or tickets.
struct DiscountItem {
    Shared<OwnObtainItemInfo> own;
    bool isActive = false; // fits what is bought
    bool isSelect = false;
    friend bool operator==(const DiscountItem&, const DiscountItem&) = default;
};

class DiscountItemList : public TableViewController<DiscountItem> {
    COMPONENT(DiscountItemList, TableViewController<DiscountItem>)
};

class DiscountItemCell : public TableViewCell<DiscountItem> {
    COMPONENT(DiscountItemCell, TableViewCell<DiscountItem>)
public:
    void UpdateContent(const DiscountItem& item) override;

private:
    void OnClickSelect();

    Ref<BaseItemSlotUI> _itemSlot;
    Ref<TextLabel> _nameText, _qtyText;
    Ref<CanvasGroup> _look;
    Ref<SceneObject> _lockObject, _selectObject;
    Shared<OwnObtainItemInfo> _own;
};

// Before the player buys he chooses something that lowers the price, or nothing. Whoever opened the popup keeps the
// choice, and hears of another one when the player confirms it. What such an item is, and when it fits, is up to the
// derived popups.
class PopSelectDiscountItem : public PopUpBase {
    COMPONENT(PopSelectDiscountItem, PopUpBase)
public:
    using OwnItem = Shared<OwnObtainItemInfo>;
    void Select(const OwnItem& item); // once more: no longer

protected:
    void Open(const std::string& title, const OwnItem& current, Action<void(const OwnItem&)> onSelect);

    virtual std::vector<OwnItem> Items() const { return {}; } // that he owns, expired or not
    virtual bool Fits(const OwnItem& item) const { return false; }
    virtual std::vector<int64_t> Order(const OwnItem& item) const;            // the smallest first
    virtual std::string Description(const OwnItem& item) const { return ""; } // also of none
    virtual std::string CountText(int count) const { return ""; }
    virtual std::string EmptyText() const { return ""; }
    virtual std::string ExpiredText() const { return ""; }

private:
    void UpdateList(bool picksFirst);
    void OnClickNonSelect() { Select(_selected); }
    void OnClickConfirm();

    Ref<TextLabel> _titleText, _usableCountText, _descriptText, _emptyText;
    Ref<SceneObject> _nonSelectOnObject, _listObject, _emptyObject;
    Ref<DiscountItemList> _scrollController;
    OwnItem _selected;
    Action<void(const OwnItem&)> _onSelect;
};
