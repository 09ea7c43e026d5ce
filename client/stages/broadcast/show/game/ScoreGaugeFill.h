#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class StageScoreGaugeUI;

// Spare: no screen uses it yet.
// The blocks of the score gauge as one bar, which grows block by block.
class ScoreGaugeFill : public CommonBehaviour {
    COMPONENT(ScoreGaugeFill, CommonBehaviour)
public:
    void SetGauge(int currentGaugeCount);
    void ResetGauge() { SetGauge(0); }

private:
    float _minGaugeWidth = 0, _maxGaugeWidth = 0;
    Ref<StageScoreGaugeUI> _scoreGaugeUI;
    Ref<RectTransform> _gaugeObject;
    Ref<Image> _imgGaugeForFillAmount;
    bool _gaugeWidthOrFillAmount_ = true; // the bar becomes wider; otherwise more of its image shows
};
