#pragma once

#include "client/rhythm/touch/MaxBeatInputActionBase.h"
#include "engine/tween/TweenHandle.h"

// Shows an effect, from its beginning each time: of a short note or a slide for a while, of a long note or the finish
// until something else happens.
class MaxBeatInputActionEffect : public MaxBeatInputActionBase {
    COMPONENT(MaxBeatInputActionEffect, MaxBeatInputActionBase)
public:
    void StartAction(Action<void()> doneCallback, MaxBeatSlideType slideType) override;
    void StopAction() override;

protected:
    void OnDisabled() override;

private:
    Ref<SceneObject> _effect;
    float _effectCompleteTime = 0; // seconds; 0: until it is stopped. One that ends may glow on afterwards
    bool _turnsWithSlide = false;  // the effect points down
    TweenHandle _completing;
};
