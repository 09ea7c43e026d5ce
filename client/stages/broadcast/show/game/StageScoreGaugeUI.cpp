#include "client/stages/broadcast/show/game/StageScoreGaugeUI.h"

#include "client/base/NumberExtensions.h"
#include "client/data/tables/BroadcastTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/show/ShowDancerUtility.h"
#include "client/stages/broadcast/show/game/ScoreGaugeProp.h"
#include "engine/core/Format.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StageScoreGaugeUI, _uiGroup, _gaugeBlockCount, _scoreGaugeAni, _scoreTxt, _toScale, _scaleTime)

void StageScoreGaugeUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
}

void StageScoreGaugeUI::SetActiveUI(bool enable) { _uiGroup->SetActive(enable); }

void StageScoreGaugeUI::Initialize() {
    if (auto stage = ShowDancerUtility::GetShowDancerInfo(NetDataManager::PlayerData().ShowDancerStageId))
        _maxScore = stage->ClearScore;
    Clear();
    _currentScore = 0;
    ShowPart(0);
}

void StageScoreGaugeUI::Clear() {
    _scoreTextUpTween.Cancel();
    _scoreTextScaleTween.Cancel();
    _scoreTxt->GetTransform().SetLocalScale({1, 1, 1});
    if (_scoreGaugeAni) _scoreGaugeAni->Clear();
}

int StageScoreGaugeUI::CurrentGaugeCount() const {
    const int blockScore = _gaugeBlockCount > 0 ? _maxScore / _gaugeBlockCount : 0;
    return blockScore > 0 ? static_cast<int>(_currentScore / blockScore) : 0;
}

float StageScoreGaugeUI::Part() const {
    return _maxScore > 0 ? static_cast<float>(_currentScore) / static_cast<float>(_maxScore) : 1;
}

void StageScoreGaugeUI::ShowNumber(int64_t number) { _scoreTxt->SetText(Format("{0:n0}", number)); }

void StageScoreGaugeUI::ShowPart(float part) {
    _tweenScoreTextCurrentValue = part;
    ShowNumber(static_cast<int64_t>((1 - part) * static_cast<float>(_maxScore)));
}

void StageScoreGaugeUI::AddScoreGauge(int64_t score, Action<void()> maxScoreEvent) {
    _scoreTextUpTween.Cancel();
    _currentScore = std::min<int64_t>(_maxScore, NumberExtensions::Sum(_currentScore, score));
    _scoreTextUpTween =
        Tween::Value(this, {_tweenScoreTextCurrentValue, Part()}, _scaleTime, &StageScoreGaugeUI::ShowPart,
                     {.onEnd = {this, [this] {
                                    _tweenScoreTextCurrentValue = Part();
                                    ShowNumber(NumberExtensions::Difference<int64_t>(_maxScore, _currentScore));
                                }}});
    PulseText();
    if (GetStageResult()) Tween::DelayedCall(this, _scaleTime, [maxScoreEvent] { maxScoreEvent(); });
}

void StageScoreGaugeUI::PulseText() {
    Transform& text = _scoreTxt->GetTransform();
    _scoreTextScaleTween.Cancel();
    text.SetLocalScale({1, 1, 1});
    _scoreTextScaleTween =
        Tween::Scale(text, _toScale, _scaleTime, {.onEnd = {&text, [&text] { text.SetLocalScale({1, 1, 1}); }}});
}

void StageScoreGaugeUI::SetScoreGauge(int64_t score) {
    Clear();
    _currentScore = std::min<int64_t>(_maxScore, score);
    _tweenScoreTextCurrentValue = Part();
    ShowNumber(_currentScore);
}
