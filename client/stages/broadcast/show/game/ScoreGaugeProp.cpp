/*
 * Shows one gauge block in one of two ways: filled, with a fade-in, a short stretch and perhaps
 * particles, or blinking without end. Both go through Show, which clears first, so that tweens of
 * the former state don't go on writing to the same images and scale.
 */
#include "client/stages/broadcast/show/game/ScoreGaugeProp.h"

#include "engine/animation/ParticleSystem.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(ScoreGaugeProp, _gaugeBase, _gaugeHighlight, _gaugeParticle, _gaugeUpDurationTime, _scaleUpDurationTime,
         _scaleUpMaxValue, _gaugeBlinkTime)

void ScoreGaugeProp::Clear() {
    for (TweenHandle* tween : {&_gaugeUpTween, &_scaleUpTween, &_blinkTween}) tween->Cancel();
    // A cancelled stretch can stop halfway, so the height is put back here.
    GetTransform().SetLocalScale({1, 1, 0});
    GetObject().SetActive(false);
}

void ScoreGaugeProp::Show(bool hasHighlight) {
    Clear();
    GetObject().SetActive(true);
    _gaugeHighlight->GetObject().SetActive(hasHighlight);
}

void ScoreGaugeProp::GaugeUp(bool isFirstGauge) {
    Show(/*hasHighlight=*/true);
    auto setAlpha = [this](float alpha) {
        _gaugeBase->SetColor(_gaugeBase->GetColor().WithAlpha(alpha));
        _gaugeHighlight->SetColor(_gaugeHighlight->GetColor().WithAlpha(alpha));
    };
    auto onEnd = [this, isFirstGauge] {
        // The particles wait for the end of the fade and play for the first gauge only.
        if (isFirstGauge) _gaugeParticle->Play();
    };
    _gaugeUpTween = Tween::Value(this, {0, 1}, _gaugeUpDurationTime, setAlpha, {.onEnd = {this, onEnd}});
    _scaleUpTween = Tween::Scale(GetTransform(), TweenAxis::Y, {1, _scaleUpMaxValue}, _scaleUpDurationTime,
                                 {.repeats = 2, .loop = TweenEaseType::pingPong});
}

void ScoreGaugeProp::Blink() {
    Show(/*hasHighlight=*/false);
    // Endless until Clear, which the next Show also calls.
    _blinkTween = Tween::Fade(*_gaugeBase, {0, 1}, _gaugeBlinkTime, {.repeats = -1, .loop = TweenEaseType::pingPong});
}
