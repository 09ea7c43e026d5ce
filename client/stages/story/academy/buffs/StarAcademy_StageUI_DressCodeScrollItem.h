/*
 * An item of a costume list that stores its costume's index and hands it to the owner's callback
 * on a touch.
 */
#pragma once

#include "client/base/CommonBehaviour.h"

class BaseItemSlotUI_Mini;

// A costume of the dress code.
class StarAcademy_StageUI_DressCodeScrollItem : public CommonBehaviour {
    COMPONENT(StarAcademy_StageUI_DressCodeScrollItem, CommonBehaviour)
public:
    void SetData(int64_t costumeIndex, bool isWorn, Action<void(int64_t costumeIndex)> onSelect);
    void SetSelect(bool isSelected);
    int64_t CostumeIndex() const { return _currentCostumeIndex; }

private:
    void OnClickDressCode() { _onSelect(int64_t(_currentCostumeIndex)); }

    Ref<BaseItemSlotUI_Mini> _slotUI;
    Ref<SceneObject> _selectionObject, _equipObject;

    int64_t _currentCostumeIndex = 0;
    // Set by SetData, which therefore has to come before the first touch.
    Action<void(int64_t)> _onSelect;
};
