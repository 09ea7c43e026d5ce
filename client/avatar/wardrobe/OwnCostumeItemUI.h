/*
 * Declares the grid cell that shows one owned costume and reports touches to its list.
 */
#pragma once

#include "client/avatar/wardrobe/OwnCostumeList.h"
#include "engine/tween/TweenHandle.h"

class BaseItemSlotUI;
class CanvasGroup;

// One costume of an OwnCostumeList.
class OwnCostumeItemUI : public TableViewCell<OwnCostumeEntry> {
    COMPONENT(OwnCostumeItemUI, TableViewCell<OwnCostumeEntry>)
public:
    void UpdateContent(const OwnCostumeEntry& entry) override;
    void AppearAction();

private:
    void StopAppearing();
    // Looked up at each call and dereferenced untested, so the cell has to sit below an
    // OwnCostumeList whenever it is filled or touched.
    OwnCostumeList& List() const { return *GetComponentInParent<OwnCostumeList>(); }
    void OnSelect();
    void OnMyBagDecoSlot();

    Ref<Transform> _scaleTarget;
    Ref<CanvasGroup> _canvasGroup;
    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<SceneObject> _dressCodeIconObject; // the academy asks for it
    OwnCostumeEntry _curItemInfo;
    TweenHandle _appearTween;
};
