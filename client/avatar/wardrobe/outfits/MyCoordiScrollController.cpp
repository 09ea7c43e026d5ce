/*
 * Makes one entry for each slot number from 1 to SlotCount; the cells look up themselves what is
 * saved there.
 */
#include "client/avatar/wardrobe/outfits/MyCoordiScrollController.h"

#include "client/avatar/wardrobe/MyCoordiNetData.h"

DESCRIBE(MyCoordiScrollController)

void MyCoordiScrollController::UpdateScrollItem(int selectedSlot) {
    std::vector<MyCoordiSlotInfo> slots;
    for (int slot = 1; slot <= MyCoordiNetData::SlotCount; ++slot) slots.push_back({slot, slot == selectedSlot});
    LoadData(std::move(slots));
}
