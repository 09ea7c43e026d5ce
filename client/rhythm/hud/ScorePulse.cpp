/*
 * Scales a text from 1 to a first size and from there to its resting size, with two tweens of
 * equal length.
 */
#include "client/rhythm/hud/ScorePulse.h"

#include "engine/scene/Transform.h"
#include "engine/tween/Tween.h"

DESCRIBE(ScorePulse, _scoreStartScale, _scoreEndScale, _scoreScaleTime, _scoreTweenType)

void ScorePulse::Play(Transform& text) {
    auto scale = [](Vector2 size) { return Vector3(size.x, size.y, 1); };
    _swelling.Finish();
    _swelling =
        Tween::Scale(text, {Vector3(1, 1, 1), scale(_scoreStartScale)}, _scoreScaleTime, {.ease = _scoreTweenType});
    // Its delay is the length of the first tween: with 0.12 it starts at 0.12 seconds and ends at
    // 0.24.
    Tween::Scale(text, {scale(_scoreStartScale), scale(_scoreEndScale)}, _scoreScaleTime,
                 {.ease = _scoreTweenType, .delay = _scoreScaleTime});
}
