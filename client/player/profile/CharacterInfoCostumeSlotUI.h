#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/CostumeTables.h"

class BaseItemSlotUI;
struct EquipCostumeInfo;

// One slot of an outfit. A costume that takes several is drawn in the first of them.
class CharacterInfoCostumeSlotUI : public CommonBehaviour {
    COMPONENT(CharacterInfoCostumeSlotUI, CommonBehaviour)
public:
    void SetEmpty();
    void SetData(const EquipCostumeInfo& costume); // nothing for one that doesn't lie here

private:
    CostumeSlotType _slotType{};
    Ref<BaseItemSlotUI> _itemSlot;
    Ref<SceneObject> _emptyObject;
};
