#pragma once

#include "client/items/slots/BaseItemSlotUI.h"

class Slider;

// What the bag adds to a slot: how many pieces of a decoration there are of those that it takes, and a mark when there
// are enough. The style `bag-slot` has both.
class ItemSlotUI_MyBag_Mini : public CommonBehaviour {
    COMPONENT(ItemSlotUI_MyBag_Mini, CommonBehaviour)
public:
    void SetItemData_Own(const BaseItemSlotUI::OwnItem& ownItemInfo);
    BaseItemSlotUI& Slot() const { return *_itemSlotUI; }

private:
    Ref<BaseItemSlotUI> _itemSlotUI;
    Ref<Slider> _gauge;
    Ref<SceneObject> _noticeIconObject;
};
