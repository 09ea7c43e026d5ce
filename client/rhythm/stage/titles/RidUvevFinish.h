#pragma once

#include "client/rhythm/stage/titles/StageTitle.h"

// A finish has succeeded.
class RidUvevFinish : public StageTitle {
    COMPONENT(RidUvevFinish, StageTitle)
public:
    void PlayFinish();
};
