#pragma once

#include "client/minigames/sponsor/SponsorChanceUtility.h"
#include "client/ui/lists/TableViewRow.h"

class Animator;
class BaseItemSlotUI_Mini;

struct NormalProductInfo {
    SponsorChanceUtility::RewardRow TableData;
    int Count = 0;          // that are left
    bool IsJustWon = false; // by the player
};

// A normal reward of a room. It fades when none is left.
class SponsorNormalProductScrollItemUI : public TableViewCell<NormalProductInfo> {
    COMPONENT(SponsorNormalProductScrollItemUI, TableViewCell<NormalProductInfo>)
public:
    void UpdateContent(const NormalProductInfo& info) override;

private:
    Ref<BaseItemSlotUI_Mini> _itemSlot;
    Ref<Animator> _winEffect;
};

// Several side by side.
class SponsorNormalProductScrollItem : public TableViewRow<NormalProductInfo> {
    COMPONENT(SponsorNormalProductScrollItem, TableViewRow<NormalProductInfo>)
};
