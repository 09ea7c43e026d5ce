#pragma once

#include "engine/core/Vector.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class Transform;

// How a large score swells when it has grown, and comes to rest.
struct ScorePulse {
    RECORD(ScorePulse)
    Vector2 _scoreStartScale{1.25f, 1.25f}, _scoreEndScale{1, 1};
    float _scoreScaleTime = 0.12f; // seconds for each of both steps
    TweenEaseType _scoreTweenType = TweenEaseType::easeOutQuad;

    void Play(Transform& text);

private:
    TweenHandle _swelling;
};
