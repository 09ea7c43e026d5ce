/*
 * Binds the grid to NormalProductInfo, the form in which the product view passes a room's normal
 * rewards to LoadItems.
 */
#pragma once

#include "client/minigames/sponsor/room/SponsorNormalProductScrollItemUI.h"
#include "client/ui/lists/TableViewGrid.h"

// The normal rewards of a room.
class SponsorNormalProductScrollController : public TableViewGrid<NormalProductInfo> {
    COMPONENT(SponsorNormalProductScrollController, TableViewGrid<NormalProductInfo>)
};
