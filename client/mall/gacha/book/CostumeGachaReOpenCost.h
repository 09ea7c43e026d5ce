#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/items/ObtainItemInfo.h"

class BaseItemSlotUI;
struct CostumeGachaMasterCSVData;

// What it costs to open a machine again: items, and money. What isn't needed has no slot.
class CostumeGachaReOpenCost : public CommonBehaviour {
    COMPONENT(CostumeGachaReOpenCost, CommonBehaviour)
public:
    static ObtainItemInfo NeedItem(const CostumeGachaMasterCSVData& machine);
    static ObtainItemInfo NeedPrice(const CostumeGachaMasterCSVData& machine);
    void Show(const CostumeGachaMasterCSVData& machine);

private:
    Ref<BaseItemSlotUI> _needItemSlot, _needPriceSlot;
};
