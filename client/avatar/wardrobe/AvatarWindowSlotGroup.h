#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/CostumeTables.h"

class AvatarWindowSlotUI;

// The windows around an avatar that is being dressed, one for each slot.
class AvatarWindowSlotGroup : public CommonBehaviour {
    COMPONENT(AvatarWindowSlotGroup, CommonBehaviour)
public:
    Action<void(CostumeSlotType slot, const TableRow<CostumeCSVData>& costume)> onSelectSlot; // none in an empty slot
    Action<void(const TableRow<CostumeCSVData>& costume)> onCostumeDecoChange;
    Action<void(const TableRow<CostumeCSVData>& costume)> onBuy; // where set, what he doesn't own can be bought

    void SetCostumeSlot(const TableRow<CostumeCSVData>& costume); // in all slots that it takes
    void ClearSlot(const std::vector<CostumeSlotType>& slots);
    void ClearSlotAll();
    void SetSlotBtn(bool isAllow); // whether they can be tapped

private:
    std::vector<Ref<AvatarWindowSlotUI>> _slots;
};
