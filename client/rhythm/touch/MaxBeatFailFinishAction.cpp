#include "client/rhythm/touch/MaxBeatFailFinishAction.h"

#include "engine/render/SpriteRenderer.h"
#include "engine/tween/Tween.h"

DESCRIBE(MaxBeatFailFinishAction, _buttonSpriteRenderer, _startScale, _endScale, _startAlpha, _endAlpha, _durationTime)

void MaxBeatFailFinishAction::StartAction(Action<void()> doneCallback, MaxBeatSlideType) {
    Vector3 from(_startScale.x, _startScale.y, 1), to(_endScale.x, _endScale.y, 1);
    _scaling = Tween::Scale(_buttonSpriteRenderer->GetTransform(), {from, to}, _durationTime,
                            {.onEnd = std::move(doneCallback)});
    _fading = Tween::Fade(*_buttonSpriteRenderer, {_startAlpha, _endAlpha}, _durationTime);
}

void MaxBeatFailFinishAction::StopAction() {
    _scaling.Cancel();
    _fading.Cancel();
    _buttonSpriteRenderer->GetTransform().SetLocalScale({1, 1, 1});
    _buttonSpriteRenderer->SetColor({});
}
