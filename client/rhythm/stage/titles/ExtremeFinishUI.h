#pragma once

#include "client/rhythm/stage/titles/StageTitle.h"

// An extreme section has ended well.
class ExtremeFinishUI : public StageTitle {
    COMPONENT(ExtremeFinishUI, StageTitle)
public:
    void ShowUI();
};
