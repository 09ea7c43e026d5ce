/*
 * Passes costumes and settings on to all windows around the avatar; each window decides for itself
 * what they mean to it.
 */
#include "client/avatar/wardrobe/AvatarWindowSlotGroup.h"

#include "client/avatar/wardrobe/AvatarWindowSlotUI.h"

DESCRIBE(AvatarWindowSlotGroup, _slots)

void AvatarWindowSlotGroup::SetCostumeSlot(const TableRow<CostumeCSVData>& costume) {
    // Every window is offered the costume, and SetSlotData ignores it where the costume doesn't
    // take that slot.
    for (const Ref<AvatarWindowSlotUI>& slot : _slots) slot->SetSlotData(costume);
}

void AvatarWindowSlotGroup::ClearSlot(const std::vector<CostumeSlotType>& slots) {
    for (const Ref<AvatarWindowSlotUI>& slot : _slots)
        if (std::ranges::find(slots, slot->SlotType()) != slots.end()) slot->SetSlotData(nullptr);
}

void AvatarWindowSlotGroup::ClearSlotAll() {
    for (const Ref<AvatarWindowSlotUI>& slot : _slots) slot->SetSlotData(nullptr);
}

void AvatarWindowSlotGroup::SetSlotBtn(bool isAllow) {
    for (const Ref<AvatarWindowSlotUI>& slot : _slots) slot->SetChoosable(isAllow);
}
