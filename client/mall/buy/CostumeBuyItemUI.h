#pragma once

#include "client/mall/buy/CostumeBuyCartSlotInfo.h"
#include "client/ui/lists/TableViewCell.h"

class BaseItemSlotUI;
class CostumeOfferUI;
class Dropdown;
class PopCostumeBuyCart;
class TextLabel;

// One line of the cart popup: the costume, for how long, and for how much. A touch ticks it.
class CostumeBuyItemUI : public TableViewCell<Shared<CostumeBuyCartSlotInfo>> {
    COMPONENT(CostumeBuyItemUI, TableViewCell<Shared<CostumeBuyCartSlotInfo>>)
public:
    void UpdateContent(const Shared<CostumeBuyCartSlotInfo>& line) override;
    void RefreshContent() override { UpdateContent(Shared<CostumeBuyCartSlotInfo>(_line)); }

private:
    PopCostumeBuyCart& Popup() const { return *GetComponentInParent<PopCostumeBuyCart>(); }
    void ShowPeriod();
    void ShowBlock(CostumeOffer::Refusal refusal);
    void OnClickSelect();
    void OnClickHotPeriod();
    void OnChangePeriod(int index);
    void OnClickRemove();

    Ref<BaseItemSlotUI> _itemSlot;
    Ref<TextLabel> _nameText;
    Ref<CostumeOfferUI> _offer;
    Ref<SceneObject> _couponObject, _selectObject;
    Ref<Dropdown> _periodDropdown;
    Ref<SceneObject> _hotPeriodObject; // in place of the former, for what is only sold for good
    Ref<TextLabel> _hotPeriodText;
    Ref<SceneObject> _blockObject, _removeObject; // it can't be bought
    Ref<TextLabel> _blockText;
    Shared<CostumeBuyCartSlotInfo> _line;
};
