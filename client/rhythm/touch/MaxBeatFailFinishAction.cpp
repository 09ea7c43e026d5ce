/*
 * Plays two tweens of equal length on the sprite, one for its size and one for its alpha;
 * StopAction cancels both and puts back the size and colour.
 */
#include "client/rhythm/touch/MaxBeatFailFinishAction.h"

#include "engine/render/SpriteRenderer.h"
#include "engine/tween/Tween.h"

DESCRIBE(MaxBeatFailFinishAction, _buttonSpriteRenderer, _startScale, _endScale, _startAlpha, _endAlpha, _durationTime)

void MaxBeatFailFinishAction::StartAction(Action<void()> doneCallback, MaxBeatSlideType) {
    // Comes first so that a restart midway measures the full size, not a half-scaled one.
    StopAction();
    const Vector3 size = _size.emplace(_buttonSpriteRenderer->GetTransform().LocalScale());
    auto scaled = [size](Vector2 scale) { return Vector3(size.x * scale.x, size.y * scale.y, size.z); };
    _scaling = Tween::Scale(_buttonSpriteRenderer->GetTransform(), {scaled(_startScale), scaled(_endScale)},
                            _durationTime, {.onEnd = std::move(doneCallback)});
    _fading = Tween::Fade(*_buttonSpriteRenderer, {_startAlpha, _endAlpha}, _durationTime);
}

void MaxBeatFailFinishAction::StopAction() {
    _scaling.Cancel();
    _fading.Cancel();
    // Taking the size out makes a second stop leave the scale alone.
    if (_size) _buttonSpriteRenderer->GetTransform().SetLocalScale(*std::exchange(_size, std::nullopt));
    _buttonSpriteRenderer->SetColor({});
}
