#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

// The light at a point that a traced note has reached. It moves by itself when it is switched on.
class PopStarTrackingNoteEffect : public CommonBehaviour {
    COMPONENT(PopStarTrackingNoteEffect, CommonBehaviour)
public:
    void SetJudgeMentEffect(Vector2 effectPosition);
    void Clear() { GetObject().SetActive(false); }
};
