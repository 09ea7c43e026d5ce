#pragma once

#include "client/mall/store/ShoppingMallStoreUtility.h"
#include "client/ui/lists/TableViewGrid.h"

class ShoppingMallStoreScrollItem : public TableViewRow<ShoppingMallStoreScrollItemInfo> {
    COMPONENT(ShoppingMallStoreScrollItem, TableViewRow<ShoppingMallStoreScrollItemInfo>)
};

// The costumes of the mall, side by side.
class ShoppingMallStoreScrollController : public TableViewGrid<ShoppingMallStoreScrollItemInfo> {
    COMPONENT(ShoppingMallStoreScrollController, TableViewGrid<ShoppingMallStoreScrollItemInfo>)
public:
    void LoadData(const ShoppingMallStoreUtility::ItemList& costumeList, bool resetScrollPosition);
    void AppearAction(); // of the cells that are seen
};
