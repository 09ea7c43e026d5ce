#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/tween/TweenHandle.h"

class ScoreGaugeProp;
class TextLabel;

// What the player still lacks to clear his broadcast. It counts down; at 0 the show is a success.
class StageScoreGaugeUI : public CommonBehaviour {
    COMPONENT(StageScoreGaugeUI, CommonBehaviour)
public:
    void Initialize(); // with the clear score of the player's stage
    void SetActiveUI(bool enable);
    void AddScoreGauge(int64_t score, Action<void()> maxScoreEvent); // the call comes when nothing is lacking
    void SetScoreGauge(int64_t score);                               // at once, and shows what was reached

    bool GetStageResult() const { return _currentScore >= _maxScore; }
    int GetGaugeMaxCount() const { return _gaugeBlockCount; }
    int CurrentGaugeCount() const; // full blocks

protected:
    void Wake() override;

private:
    void Clear();
    float Part() const; // of the clear score that is reached
    void ShowPart(float part);
    void ShowNumber(int64_t number);
    void PulseText();

    Ref<SceneObject> _uiGroup;
    int _gaugeBlockCount = 10; // into which the way to the clear score is divided
    Ref<ScoreGaugeProp> _scoreGaugeAni;
    Ref<TextLabel> _scoreTxt;
    Vector3 _toScale{2, 2, 1}; // of the number, when points arrive
    float _scaleTime = 0.2f;   // seconds for a step

    int _maxScore = 0;
    int64_t _currentScore = 0;
    float _tweenScoreTextCurrentValue = 0; // the part that the number shows now
    TweenHandle _scoreTextUpTween, _scoreTextScaleTween;
};
