/*
 * Restarts an effect object, turned to the slide if wanted, by switching it off and on. With a
 * completion time it calls back once that has passed and leaves the effect on; without one the
 * effect shows until StopAction.
 */
#include "client/rhythm/touch/MaxBeatInputActionEffect.h"

#include "engine/scene/Transform.h"
#include "engine/tween/Tween.h"

DESCRIBE(MaxBeatInputActionEffect, _effect, _effectCompleteTime, _turnsWithSlide)

static float AngleOf(MaxBeatSlideType slideType) {
    // An effect that isn't turned points down, so 90 degrees about z make it point right.
    switch (slideType) {
    case MaxBeatSlideType::Left: return 270;
    case MaxBeatSlideType::Right: return 90;
    case MaxBeatSlideType::Up: return 180;
    default: return 0;
    }
}

void MaxBeatInputActionEffect::StartAction(Action<void()> doneCallback, MaxBeatSlideType slideType) {
    _effect->SetActive(false);
    if (_turnsWithSlide) _effect->GetTransform().SetLocalEulerAngles({0, 0, AngleOf(slideType)});
    _effect->SetActive(true);
    if (_effectCompleteTime > 0)
        _completing = Tween::DelayedCall(this, _effectCompleteTime, [doneCallback] { doneCallback(); });
}

void MaxBeatInputActionEffect::StopAction() {
    // A call still pending would otherwise put the button back to None in the middle of its next
    // action.
    _completing.Cancel();
    if (_effectCompleteTime <= 0) _effect->SetActive(false);
}

// Else it would begin anew with its button.
void MaxBeatInputActionEffect::OnDisabled() {
    MaxBeatInputActionBase::OnDisabled();
    if (_effect) _effect->SetActive(false);
}
