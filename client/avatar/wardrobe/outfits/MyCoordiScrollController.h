#pragma once

#include "client/ui/lists/TableViewController.h"

// A slot for a saved outfit.
struct MyCoordiSlotInfo {
    int slotIndex = 0;
    bool isSelect = false;
    friend bool operator==(const MyCoordiSlotInfo&, const MyCoordiSlotInfo&) = default;
};

// All slots for saved outfits, free ones, too.
class MyCoordiScrollController : public TableViewController<MyCoordiSlotInfo> {
    COMPONENT(MyCoordiScrollController, TableViewController<MyCoordiSlotInfo>)
public:
    void UpdateScrollItem(int selectedSlot); // 0: none is selected
};
