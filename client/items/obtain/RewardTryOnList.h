/*
 * Declares the grid of a RewardTryOnPopUp with its rows and cells; a touched cell reports its
 * reward to the popup.
 */
#pragma once

#include "client/items/obtain/RewardTryOnPopUp.h"
#include "client/ui/lists/TableViewGrid.h"

class RewardTryOnCell : public TableViewCell<RewardTryOnPopUp::Reward> {
    COMPONENT(RewardTryOnCell, TableViewCell<RewardTryOnPopUp::Reward>)
public:
    void UpdateContent(const RewardTryOnPopUp::Reward& reward) override;
    /* Passes a copy, because UpdateContent assigns its argument to _reward. */
    void RefreshContent() override { UpdateContent(RewardTryOnPopUp::Reward(_reward)); }

private:
    /* Selecting refreshes the cells and may overwrite _reward, so the popup gets a copy. */
    void OnClickSlot() { GetComponentInParent<RewardTryOnPopUp>()->SelectItem(RewardTryOnPopUp::Reward(_reward)); }

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    RewardTryOnPopUp::Reward _reward;
};

class RewardTryOnRow : public TableViewRow<RewardTryOnPopUp::Reward> {
    COMPONENT(RewardTryOnRow, TableViewRow<RewardTryOnPopUp::Reward>)
};

class RewardTryOnList : public TableViewGrid<RewardTryOnPopUp::Reward> {
    COMPONENT(RewardTryOnList, TableViewGrid<RewardTryOnPopUp::Reward>)
};
