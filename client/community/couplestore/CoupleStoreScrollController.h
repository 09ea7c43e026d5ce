#pragma once

#include "client/community/couplestore/CoupleStoreScrollItemInfo.h"
#include "client/ui/lists/TableViewGrid.h"

class CoupleStoreScrollItem : public TableViewRow<CoupleStoreScrollItemInfo> {
    COMPONENT(CoupleStoreScrollItem, TableViewRow<CoupleStoreScrollItemInfo>)
};

class CoupleStoreScrollController : public TableViewGrid<CoupleStoreScrollItemInfo> {
    COMPONENT(CoupleStoreScrollController, TableViewGrid<CoupleStoreScrollItemInfo>)
public:
    void AppearAction();
};
