#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class Image;
class ParticleSystem;
class Sprite;

// Lets the picture of a broadcast run or stand still, as a video does; a large sign flashes over it. The template
// Broadcast/PlayButton lies over the picture.
class BroadcastPlayUI : public CommonBehaviour {
    COMPONENT(BroadcastPlayUI, CommonBehaviour)
public:
    bool IsAniPlay() const { return _isAniPlay; }
    void Refresh(); // tells everybody how it is
    Event<bool> OnChangePlay;

protected:
    void Wake() override;

private:
    void OnClickPlayAni();
    void Flash();

    bool _isAniPlay = true;
    Ref<Image> _playImage; // what a touch would do
    Shared<Sprite> _ytPlayImage, _ytPauseImage;
    std::vector<Ref<ParticleSystem>> _particles;

    Ref<Image> _playAndStopImage;
    Shared<Sprite> _playSprite, _stopSprite;
    float _playAndStopStartAlpha = 0.9f, _playAndStopEndAlpha = 0;
    Vector3 _playAndStopStartScale{1, 1, 1}, _playAndStopEndScale{2, 2, 1};
    float _playAndStopAnimationTime = 0.5f;
    TweenEaseType _playAndStopTweenType = TweenEaseType::linear;
    TweenHandle _scaleTween, _fadeTween;
};
