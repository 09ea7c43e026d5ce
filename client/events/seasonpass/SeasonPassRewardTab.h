#pragma once

#include "client/events/seasonpass/SeasonPassTabBase.h"

class Button;
class SeasonPassRewardScrollController;

// The track of the season: a free and a paid reward for each level, and what comes after the last one.
class SeasonPassRewardTab : public SeasonPassTabBase {
    COMPONENT(SeasonPassRewardTab, SeasonPassTabBase)
protected:
    void SetData() override;
    void RefreshScroll() override;

private:
    void OnClickPassBuy();

    Ref<SeasonPassRewardScrollController> _seasonPassRewardScrollController;
    Ref<Button> _buyButton;
    Ref<TextLabel> _buyText;
};
