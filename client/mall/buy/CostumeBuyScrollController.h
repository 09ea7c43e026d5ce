#pragma once

#include "client/mall/buy/CostumeBuyCartSlotInfo.h"
#include "client/ui/lists/TableViewGrid.h"

class CostumeBuyScrollItem : public TableViewRow<Shared<CostumeBuyCartSlotInfo>> {
    COMPONENT(CostumeBuyScrollItem, TableViewRow<Shared<CostumeBuyCartSlotInfo>>)
};

// The lines of the cart popup, two side by side.
class CostumeBuyScrollController : public TableViewGrid<Shared<CostumeBuyCartSlotInfo>> {
    COMPONENT(CostumeBuyScrollController, TableViewGrid<Shared<CostumeBuyCartSlotInfo>>)
};
