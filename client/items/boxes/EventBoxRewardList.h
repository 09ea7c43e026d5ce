/*
 * Declares the grid, rows and cells for the rewards of a box.
 */
#pragma once

#include "client/items/boxes/PopEventBox.h"
#include "client/ui/lists/TableViewGrid.h"

class EventBoxRewardCell : public TableViewCell<PopEventBox::Reward> {
    COMPONENT(EventBoxRewardCell, TableViewCell<PopEventBox::Reward>)
public:
    void UpdateContent(const PopEventBox::Reward& reward) override;
    /* Hands over a copy, because UpdateContent assigns its argument to _reward and would otherwise
       be given that very member. */
    void RefreshContent() override { UpdateContent(PopEventBox::Reward(_reward)); }

private:
    /* A copy here too, so the reward stays the same if this cell is refilled while SelectItem
       runs. */
    void OnClickSlot() { GetComponentInParent<PopEventBox>()->SelectItem(PopEventBox::Reward(_reward)); }

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    PopEventBox::Reward _reward;
};

class EventBoxRewardRow : public TableViewRow<PopEventBox::Reward> {
    COMPONENT(EventBoxRewardRow, TableViewRow<PopEventBox::Reward>)
};

class EventBoxRewardList : public TableViewGrid<PopEventBox::Reward> {
    COMPONENT(EventBoxRewardList, TableViewGrid<PopEventBox::Reward>)
};
