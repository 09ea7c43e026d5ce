/*
 * Declares the grid of the bag, its rows and the cells in a row. Grid and row take what they do
 * from their templates; the cell alone adds code, to show an item and its select mark.
 */
#pragma once

#include "client/items/OwnObtainItemInfo.h"
#include "client/ui/lists/TableViewGrid.h"

class ItemSlotUI_MyBag_Mini;

// The items of a tab, several in a row.
class MyBag_ItemScrollController : public TableViewGrid<Shared<OwnObtainItemInfo>> {
    COMPONENT(MyBag_ItemScrollController, TableViewGrid<Shared<OwnObtainItemInfo>>)
};

class MyBag_ItemScrollItem : public TableViewRow<Shared<OwnObtainItemInfo>> {
    COMPONENT(MyBag_ItemScrollItem, TableViewRow<Shared<OwnObtainItemInfo>>)
};

class MyBag_ItemScrollItemUI : public TableViewCell<Shared<OwnObtainItemInfo>> {
    COMPONENT(MyBag_ItemScrollItemUI, TableViewCell<Shared<OwnObtainItemInfo>>)
public:
    void UpdateContent(const Shared<OwnObtainItemInfo>& item) override;
    void SelectContent(const Shared<OwnObtainItemInfo>& selected) override;

private:
    void OnSelect();

    Ref<ItemSlotUI_MyBag_Mini> _myBagItemSlotUI;
    // Kept from the latest UpdateContent, since the select mark and the tap both refer to it.
    Shared<OwnObtainItemInfo> _curItemInfo;
};
