/*
 * Lays couple costumes out in a grid whose rows have a height of their own when they hold costumes
 * that the couple owns.
 */
#pragma once

#include "client/community/couplestore/CoupleStoreScrollItemInfo.h"
#include "client/ui/lists/TableViewGrid.h"

// Adds nothing to the row; it gives rows of this item type a component class.
class CoupleStoreScrollItem : public TableViewRow<CoupleStoreScrollItemInfo> {
    COMPONENT(CoupleStoreScrollItem, TableViewRow<CoupleStoreScrollItemInfo>)
};

class CoupleStoreScrollController : public TableViewGrid<CoupleStoreScrollItemInfo> {
    COMPONENT(CoupleStoreScrollController, TableViewGrid<CoupleStoreScrollItemInfo>)
public:
    void AppearAction();

protected:
    float CellHeightAtIndex(int index) override;

private:
    float _ownHeight = 240; // of those that the couple has: they need no buttons
};
