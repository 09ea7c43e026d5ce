/*
 * Brings in the finish button after a set delay, which StopAction can still call off.
 */
#pragma once

#include "client/rhythm/touch/MaxBeatInputActionBase.h"
#include "engine/tween/TweenHandle.h"

class SpriteRenderer;

// The finish button appears where the others fly together.
class MaxBeatFinishActionFinishButton : public MaxBeatInputActionBase {
    COMPONENT(MaxBeatFinishActionFinishButton, MaxBeatInputActionBase)
public:
    void StartAction(Action<void()> doneCallback, MaxBeatSlideType slideType) override;
    void StopAction() override;

private:
    Ref<SceneObject> _finishEffect;
    Ref<SpriteRenderer> _finishSpriteRenderer;
    float _finishEffectDelayTime = 0;
    // Kept from StartAction on, so that StopAction can cancel an appearance that hasn't come yet.
    TweenHandle _delay;
};
