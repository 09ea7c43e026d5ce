#pragma once

#include "client/minigames/sponsor/SponsorChanceUtility.h"
#include "client/ui/lists/TableViewCell.h"

class Animator;
class BaseItemSlotUI_Mini;

struct SpecialProductInfo {
    SponsorChanceUtility::RewardRow TableData;
    int Index = 0; // among those that there were at the beginning

    static int CountGone(const SponsorChanceUtility::RewardRow& special); // in the present room
};

// One piece of a room's special reward. It fades when somebody has won it.
class SponsorSpecialProductScrollItem : public TableViewCell<SpecialProductInfo> {
    COMPONENT(SponsorSpecialProductScrollItem, TableViewCell<SpecialProductInfo>)
public:
    void UpdateContent(const SpecialProductInfo& info) override;
    void RefreshContent() override { UpdateContent(SpecialProductInfo(_info)); }
    void ShowWin(); // by the player

private:
    Ref<BaseItemSlotUI_Mini> _itemSlot;
    Ref<Animator> _winEffect;
    SpecialProductInfo _info;
};
