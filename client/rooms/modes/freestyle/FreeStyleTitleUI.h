#pragma once

#include "client/app/sound/FXSound.h"
#include "client/rhythm/stage/titles/StageTitle.h"

// Tells that the level has risen, or that a finish comes or has succeeded.
class FreeStyleTitleUI : public StageTitle {
    COMPONENT(FreeStyleTitleUI, StageTitle)
public:
    void ShowUI();

private:
    FXSound _sound{};
};
