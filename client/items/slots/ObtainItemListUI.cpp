/*
 * Takes one copy of the template slot for each reward and fills them in the same order.
 */
#include "client/items/slots/ObtainItemListUI.h"

DESCRIBE(ObtainItemListUI, _baseSlot)

void ObtainItemListUI::SetItemList(const std::vector<ObtainItemInfo>& rewards, bool useOptionIconBtn) {
    std::span slots = _slots.Take(_baseSlot, rewards.size());
    for (size_t i = 0; i < slots.size(); ++i) slots[i]->SetItemData(rewards[i], useOptionIconBtn);
}
