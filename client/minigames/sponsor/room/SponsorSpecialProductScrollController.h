#pragma once

#include "client/minigames/sponsor/SponsorChanceUtility.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/tween/TweenHandle.h"

class Animator;
class BaseItemSlotUI_Mini;

struct SpecialProductInfo {
    SponsorChanceUtility::RewardRow TableData;
    int Index = 0; // among those that there were at the beginning
};

// The special reward of a room, once for each time that it can be won: those that are gone first.
class SponsorSpecialProductScrollController : public TableViewController<SpecialProductInfo> {
    COMPONENT(SponsorSpecialProductScrollController, TableViewController<SpecialProductInfo>)
public:
    void LoadUnits();
    void CheckSpecialRewardDirection(int64_t wonRewardId); // by the player

private:
    void ScrollToNext();

    int _seenCount = 3; // of them fit in; fewer stand in the middle
    float _winEffectTime = 0.1f;
    TweenHandle _scrolling;
};

class SponsorSpecialProductScrollItem : public TableViewCell<SpecialProductInfo> {
    COMPONENT(SponsorSpecialProductScrollItem, TableViewCell<SpecialProductInfo>)
public:
    void UpdateContent(const SpecialProductInfo& info) override;
    void RefreshContent() override { UpdateContent(SpecialProductInfo(_info)); }
    void ShowWin();

private:
    Ref<BaseItemSlotUI_Mini> _itemSlot;
    Ref<Animator> _winEffect;
    SpecialProductInfo _info;
};
