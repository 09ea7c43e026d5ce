#pragma once

#include "client/rhythm/stage/titles/StageTitle.h"

// An extreme section begins.
class ExtremeTimeUI : public StageTitle {
    COMPONENT(ExtremeTimeUI, StageTitle)
public:
    void ShowUI();
};
