#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Binding.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class Image;
class Sprite;

// How much the dance has moved the audience. A full gauge tells so, and drains while the audience has its moment.
class StageReactionGaugeUI : public CommonBehaviour {
    COMPONENT(StageReactionGaugeUI, CommonBehaviour)
public:
    Event<> onFullReactionValue; // each time that a full value is set

    void SetActiveUI(bool enable);
    void SetReactionGauge(float rate); // 1 or more is full
    void ClearReactionGauge(float duration);

protected:
    void Wake() override;

private:
    void FillTo(float rate, float duration, TweenEaseType ease, Action<void()> onEnd);

    Ref<SceneObject> _uiGroup;
    Ref<Image> _reactionGauge;
    Shared<Sprite> _defaultGaugeSprite, _fullGaugeSprite; // while it fills, and while it drains
    Ref<Image> _tiledImage;                               // scrolls over it while it fills
    float _tiledAnimationTime = 1;                        // seconds for one width of the pattern
    float _reactionGaugeTweenDurationTime = 0.2f;
    TweenEaseType _reactionGaugeAddEaseType = TweenEaseType::linear;
    TweenEaseType _reactionGaugeFadeOutEaseType = TweenEaseType::linear;

    TweenHandle _reactionGaugeTween, _tiledImageTween;
    float _tiledImageSizeX = 0;
};
