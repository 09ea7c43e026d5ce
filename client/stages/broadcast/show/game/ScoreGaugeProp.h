#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class Image;
class ParticleSystem;

// The highlight on a block of the score gauge.
class ScoreGaugeProp : public CommonBehaviour {
    COMPONENT(ScoreGaugeProp, CommonBehaviour)
public:
    void Clear();
    void GaugeUp(bool isFirstGauge); // a block is full
    void Blink();                    // it is being filled

private:
    void Show(bool hasHighlight);

    Ref<Image> _gaugeBase, _gaugeHighlight;
    Ref<ParticleSystem> _gaugeParticle;
    float _gaugeUpDurationTime = 0.1f, _scaleUpDurationTime = 0.1f; // seconds
    float _scaleUpMaxValue = 1.3f, _gaugeBlinkTime = 0.3f;

    TweenHandle _gaugeUpTween, _scaleUpTween, _blinkTween;
};
