/*
 * Shows the button's sprite and its effect after a delay; stopping calls off a pending delay and
 * hides the effect, but leaves the sprite as it is.
 */
#include "client/rhythm/touch/MaxBeatFinishActionFinishButton.h"

#include "engine/render/SpriteRenderer.h"
#include "engine/tween/Tween.h"

DESCRIBE(MaxBeatFinishActionFinishButton, _finishEffect, _finishSpriteRenderer, _finishEffectDelayTime)

void MaxBeatFinishActionFinishButton::StartAction(Action<void()>, MaxBeatSlideType) {
    _delay = Tween::DelayedCall(this, _finishEffectDelayTime, [this] {
        _finishSpriteRenderer->SetEnabled(true);
        // Off first, so that an effect still active is activated anew.
        _finishEffect->SetActive(false);
        _finishEffect->SetActive(true);
    });
}

void MaxBeatFinishActionFinishButton::StopAction() {
    _delay.Cancel();
    _finishEffect->SetActive(false);
}
