#pragma once

#include "client/items/ObtainItemInfo.h"
#include "client/ui/lists/TableViewGrid.h"

class BaseItemSlotUI;

// The rewards of a grade, four in a row.
class StarGradeRewardScrollController : public TableViewGrid<ObtainItemInfo> {
    COMPONENT(StarGradeRewardScrollController, TableViewGrid<ObtainItemInfo>)
};

// A row that isn't full stands in the middle.
class StarGradeRewardScrollItem : public TableViewRow<ObtainItemInfo> {
    COMPONENT(StarGradeRewardScrollItem, TableViewRow<ObtainItemInfo>)
public:
    void UpdateContent(const std::vector<ObtainItemInfo>& rewards) override;

private:
    Ref<RectTransform> _group; // of all cells
};

class StarGradeRewardScrollItemUI : public TableViewCell<ObtainItemInfo> {
    COMPONENT(StarGradeRewardScrollItemUI, TableViewCell<ObtainItemInfo>)
public:
    void UpdateContent(const ObtainItemInfo& reward) override;

private:
    Ref<BaseItemSlotUI> _itemSlot;
};
