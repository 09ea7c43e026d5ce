#pragma once

#include "client/rhythm/stage/titles/StageTitle.h"

// An extreme section may follow.
class ExtremeWarningUI : public StageTitle {
    COMPONENT(ExtremeWarningUI, StageTitle)
public:
    void ShowUI();
};
