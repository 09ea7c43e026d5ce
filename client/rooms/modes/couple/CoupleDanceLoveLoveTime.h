#pragma once

#include "client/rhythm/stage/titles/StageTitle.h"

// Love-love time begins for a couple.
class CoupleDanceLoveLoveTime : public StageTitle {
    COMPONENT(CoupleDanceLoveLoveTime, StageTitle)
public:
    void PlayLoveLoveTime() { Play(); }
};
