#pragma once

#include "client/shop/packages/RelayPackageInfo.h"
#include "client/ui/lists/TableViewController.h"

class Image;
class TextLabel;

// The way through a relay package, from its first step to the last.
class RelayStepList : public TableViewController<RelayPackageInfo::Step> {
    COMPONENT(RelayStepList, TableViewController<RelayPackageInfo::Step>)
public:
    void SelectContent(const RelayPackageInfo::Step& step) override; // and brings it into sight

protected:
    float CellWidthAtIndex(int index) override; // a few steps share all the room
};

// One of its stations.
class PopStoreRelayPackageItem : public TableViewCell<RelayPackageInfo::Step> {
    COMPONENT(PopStoreRelayPackageItem, TableViewCell<RelayPackageInfo::Step>)
public:
    enum class State { Active, Deactive, Complete };

    void UpdateContent(const RelayPackageInfo::Step& step) override;
    void RefreshContent() override;
    void SelectContent(const RelayPackageInfo::Step& step) override;

private:
    State GetState() const;
    void OnClickItem();

    Ref<TextLabel> _itemNameText, _numberText;
    Color _itemNameOnColor{1, 1, 1, 1}, _itemNameOffColor{1, 1, 1, 0.6f};
    Ref<SceneObject> _activeObject, _completeStampObject, _lockObject, _selectionObject;
    Ref<SceneObject> _wayBefore, _wayAfter;   // to its neighbours
    Ref<SceneObject> _doneBefore, _doneAfter; // the same, when he has gone it

    RelayPackageInfo::Step _step;
};
