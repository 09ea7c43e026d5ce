/*
 * A cell of the scrolled odds list, which takes an ObtainProbScrollItemInfo for its content and
 * keeps separate object groups for a category and for an item.
 */
#pragma once

#include "client/items/obtain/ObtainProbScrollController.h"
#include "client/ui/lists/TableViewCell.h"

class BaseItemSlotUI;
class TextLabel;

class ObtainProbScrollItem : public TableViewCell<ObtainProbScrollItemInfo> {
    COMPONENT(ObtainProbScrollItem, TableViewCell<ObtainProbScrollItemInfo>)
public:
    void UpdateContent(const ObtainProbScrollItemInfo& line) override;

private:
    Ref<SceneObject> _categoryGroupObject, _itemGroupObject;
    Ref<TextLabel> _categoryText, _categoryPerText;
    Ref<BaseItemSlotUI> _itemSlotUI;
    Ref<TextLabel> _itemNameText, _itemPeriodText, _itemPerText;
};
