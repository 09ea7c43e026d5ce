#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/community/CoupleStoreUtility.h"

class BaseItemSlotUI;

// What the couple tries on of one kind. A touch takes it off; what it doesn't own can be bought right there.
class CoupleStoreAvatarWindowSlotUI : public CommonBehaviour {
    COMPONENT(CoupleStoreAvatarWindowSlotUI, CommonBehaviour)
public:
    CoupleCostumeSlotType SlotType() const { return _slotType; }
    void SetSlotData(const CoupleStoreUtility::CostumeRow& costume); // none empties it

private:
    void OnSelect();
    void OnClickBuy();

    CoupleCostumeSlotType _slotType{};
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<SceneObject> _slotEmptyThumbObject, _cartIconObject;
    CoupleStoreUtility::CostumeRow _curCoupleCostumeTableData;
};
