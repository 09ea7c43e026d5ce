/*
 * Turns a count of gauge blocks into a share of the maximum, shown either as the bar's width or as
 * its image's fill.
 */
#include "client/stages/broadcast/show/game/ScoreGaugeFill.h"

#include "client/stages/broadcast/show/game/StageScoreGaugeUI.h"
#include "engine/ui/Image.h"

DESCRIBE(ScoreGaugeFill, _minGaugeWidth, _maxGaugeWidth, _scoreGaugeUI, _gaugeObject, _imgGaugeForFillAmount,
         _gaugeWidthOrFillAmount_)

void ScoreGaugeFill::SetGauge(int currentGaugeCount) {
    _gaugeObject->GetObject().SetActive(currentGaugeCount > 0);
    if (currentGaugeCount < 1) return;
    // The casts keep the fraction: 3 of 12 gives 0.25, and widths from 100 to 500 then give 200.
    const float part = static_cast<float>(currentGaugeCount) / static_cast<float>(_scoreGaugeUI->GetGaugeMaxCount());
    if (_gaugeWidthOrFillAmount_)
        _gaugeObject->SetWidth(Lerp(_minGaugeWidth, _maxGaugeWidth, part));
    else
        _imgGaugeForFillAmount->SetFillAmount(part);
}
