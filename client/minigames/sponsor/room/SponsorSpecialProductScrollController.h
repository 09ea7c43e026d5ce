#pragma once

#include "client/minigames/sponsor/room/SponsorSpecialProductScrollItem.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/tween/TweenHandle.h"

// The special reward of a room, once for each time that it can be won: those that are gone first.
class SponsorSpecialProductScrollController : public TableViewController<SpecialProductInfo> {
    COMPONENT(SponsorSpecialProductScrollController, TableViewController<SpecialProductInfo>)
public:
    void LoadUnits();
    void RefreshUnits();                                   // after wins: the next one to be won comes to the front
    void CheckSpecialRewardDirection(int64_t wonRewardId); // by the player

private:
    int CountGone() const;
    void ScrollToNext();

    int _seenCount = 3; // of them fit in; fewer stand in the middle
    float _winEffectTime = 0.1f;
    int _goneCount = 0; // as it is shown
    TweenHandle _scrolling;
};
