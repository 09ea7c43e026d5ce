#pragma once

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/ui/lists/ItemCopies.h"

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
    std::span<const Ref<BaseItemSlotUI>> Slots() const { return _slots.Taken(); } // one for each reward, in their order

private:
    Ref<BaseItemSlotUI> _baseSlot; // hidden; the others are its copies
    ItemCopies<BaseItemSlotUI> _slots;
};
