#pragma once

#include "client/rhythm/touch/MaxBeatInputActionBase.h"
#include "engine/core/Vector.h"
#include "engine/tween/TweenHandle.h"

#include <optional>

class SpriteRenderer;

// The finish button goes, when its note has been judged.
class MaxBeatFailFinishAction : public MaxBeatInputActionBase {
    COMPONENT(MaxBeatFailFinishAction, MaxBeatInputActionBase)
public:
    void StartAction(Action<void()> doneCallback, MaxBeatSlideType slideType) override;
    void StopAction() override;

private:
    Ref<SpriteRenderer> _buttonSpriteRenderer;
    Vector2 _startScale{1, 1}, _endScale{1, 1}; // of its own size
    float _startAlpha = 1, _endAlpha = 0, _durationTime = 0.3f;
    TweenHandle _scaling, _fading;
    std::optional<Vector3> _size; // while it goes
};
