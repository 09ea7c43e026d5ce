/*
 * Turns the two costs in a machine's table row, an item and a price, into ObtainItemInfo and shows
 * each in its own slot. The conversions are static, so that other code can name the same costs
 * without a slot.
 */
#include "client/mall/gacha/book/CostumeGachaReOpenCost.h"

#include "client/data/tables/GachaTables.h"
#include "client/items/slots/BaseItemSlotUI.h"

DESCRIBE(CostumeGachaReOpenCost, _needItemSlot, _needPriceSlot)

ObtainItemInfo CostumeGachaReOpenCost::NeedItem(const CostumeGachaMasterCSVData& machine) {
    return {machine.ReOpen_ItemObtainType(), machine.ReOpen_ItemId(), machine.ReOpen_ItemQty};
}
ObtainItemInfo CostumeGachaReOpenCost::NeedPrice(const CostumeGachaMasterCSVData& machine) {
    return {machine.ReOpen_PriceObtainType(), machine.ReOpen_PriceObtainId(), machine.ReOpen_PriceQty};
}

void CostumeGachaReOpenCost::Show(const CostumeGachaMasterCSVData& machine) {
    auto show = [](BaseItemSlotUI& slot, const ObtainItemInfo& need) {
        // Set both ways, so a slot that one machine has hidden comes back for the next that needs
        // it.
        slot.GetObject().SetActive(need.Qty > 0);
        if (need.Qty > 0) slot.SetItemData(need);
    };
    show(*_needItemSlot, NeedItem(machine));
    show(*_needPriceSlot, NeedPrice(machine));
}
