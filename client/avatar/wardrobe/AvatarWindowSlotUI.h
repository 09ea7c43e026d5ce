#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/CostumeTables.h"

class AvatarWindowSlotGroup;
class BaseItemSlotUI;

// One of the windows beside an avatar that is being dressed. It shows what the avatar wears in one slot; of a costume
// that takes several slots only the first one has the picture, and the others are just taken.
class AvatarWindowSlotUI : public CommonBehaviour {
    COMPONENT(AvatarWindowSlotUI, CommonBehaviour)
public:
    CostumeSlotType SlotType() const { return _slotType; }
    // Changes nothing when the costume takes other slots. None empties it.
    void SetSlotData(const TableRow<CostumeCSVData>& costume);
    void SetChoosable(bool isChoosable); // a tap offers something else for the slot, or does nothing

private:
    void ShowCostume();
    void UpdateMarks();
    void OnSelect();
    void OnMyBagDecoSlot();
    void OnClickBuy();
    bool IsTopSlot() const;
    AvatarWindowSlotGroup& Group() const;

    CostumeSlotType _slotType{};
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<SceneObject> _slotEmptyThumbObject;
    Ref<SceneObject> _notOwnedObject;      // the player doesn't own it, or no longer
    Ref<SceneObject> _buyObject;           // in its place, where it can be bought
    Ref<SceneObject> _changeItemIcon;      // a tap offers something else
    Ref<SceneObject> _dressCodeIconObject; // the academy asks for it
    TableRow<CostumeCSVData> _curCostumeTableData;
    std::optional<bool> _isChoosable; // none: a tap takes the costume off
};
