#pragma once

#include "client/items/slots/BaseItemSlotUI.h"

// A strip with a slot for each reward of a list. It scrolls when they don't fit:
//
//     <Rect name="Gifts" style="item-strip" anchor="wide" position="0 8"/>
//
//     _gifts->SetItemList(ObtainItemInfo::ListOf(mail.GiftInfos));
//
// Other slots stand in the template: `Slot.size="72 72"`.
class ObtainItemListUI : public CommonBehaviour {
    COMPONENT(ObtainItemListUI, CommonBehaviour)
public:
    void SetItemList(const std::vector<ObtainItemInfo>& rewards, bool useOptionIconBtn = true);
    // One for each reward, in their order. Further ones are left from a longer list, and hidden.
    const std::vector<Ref<BaseItemSlotUI>>& Slots() const { return _slots; }

private:
    Ref<BaseItemSlotUI> _baseSlot; // hidden; the others are its copies
    std::vector<Ref<BaseItemSlotUI>> _slots;
};
