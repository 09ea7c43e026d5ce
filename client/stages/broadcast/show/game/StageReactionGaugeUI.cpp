#include "client/stages/broadcast/show/game/StageReactionGaugeUI.h"

#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE(StageReactionGaugeUI, _uiGroup, _reactionGauge, _defaultGaugeSprite, _fullGaugeSprite, _tiledImage,
         _tiledAnimationTime, _reactionGaugeTweenDurationTime, _reactionGaugeAddEaseType, _reactionGaugeFadeOutEaseType)

void StageReactionGaugeUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
    _tiledImageSizeX = _tiledImage->GetRect().Size().x;
    _reactionGauge->SetFillAmount(0);
}

void StageReactionGaugeUI::SetActiveUI(bool enable) {
    _uiGroup->SetActive(enable);
    _tiledImageTween.Cancel();
    if (!enable) return;
    _tiledImageTween = Tween::Value(this, {_tiledImageSizeX, _tiledImageSizeX * 2}, _tiledAnimationTime,
                                    [this](float width) { _tiledImage->GetRect().SetWidth(width); }, {.repeats = -1});
}

void StageReactionGaugeUI::FillTo(float rate, float duration, TweenEaseType ease, Action<void()> onEnd) {
    _reactionGaugeTween.Cancel();
    _reactionGaugeTween = Tween::Value(this, {_reactionGauge->FillAmount(), rate}, duration,
                                       [this](float amount) { _reactionGauge->SetFillAmount(amount); },
                                       {.ease = ease, .onEnd = std::move(onEnd)});
}

void StageReactionGaugeUI::SetReactionGauge(float rate) {
    _reactionGauge->SetSprite(_defaultGaugeSprite);
    _tiledImage->GetObject().SetActive(true);
    FillTo(Clamp01(rate), _reactionGaugeTweenDurationTime, _reactionGaugeAddEaseType, {});
    if (rate >= 1) onFullReactionValue();
}

void StageReactionGaugeUI::ClearReactionGauge(float duration) {
    _reactionGauge->SetSprite(_fullGaugeSprite);
    _tiledImage->GetObject().SetActive(false);
    FillTo(0, duration, _reactionGaugeFadeOutEaseType,
           {this, [this] { _reactionGauge->SetSprite(_defaultGaugeSprite); }});
}
