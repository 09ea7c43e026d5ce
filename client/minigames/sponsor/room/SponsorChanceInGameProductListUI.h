#pragma once

#include "client/base/CommonBehaviour.h"

class Slider;
class SponsorNormalProductScrollController;
class SponsorSpecialProductScrollController;
class TextLabel;

// What there is to win in a room, and how much of it is left.
class SponsorChanceInGameProductListUI : public CommonBehaviour {
    COMPONENT(SponsorChanceInGameProductListUI, CommonBehaviour)
public:
    void OpenUI();
    void RefreshUI();  // after the wins of anybody
    void ShowOwnWin(); // the player's newest

private:
    void SetUIGauge();
    void SetUINormalProductScroll(int64_t justWon);

    Ref<SponsorSpecialProductScrollController> _specialProductScrollController;
    Ref<SponsorNormalProductScrollController> _normalProductScrollController;
    Ref<Slider> _gauge;
    Ref<TextLabel> _gaugeDescText;
};
