#pragma once

#include "client/rhythm/stage/titles/StageTitle.h"

// Both partners have danced a row perfectly.
class CoupleDanceSynchroPerfectUI : public StageTitle {
    COMPONENT(CoupleDanceSynchroPerfectUI, StageTitle)
public:
    void SetSynchroPerfectAnimtion() { Play(); }
};
