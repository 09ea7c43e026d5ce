#pragma once

#include "client/rhythm/stage/titles/StageTitle.h"

// The fever of the player's team begins.
class LordOfStarFeverUI : public StageTitle {
    COMPONENT(LordOfStarFeverUI, StageTitle)
public:
    void ShowUI();
};
