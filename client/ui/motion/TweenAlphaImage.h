#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/Tween.h"

class Image;

// Spare: no screen uses it yet.
// Lets an image pulse, by default that on its own object.
class TweenAlphaImage : public CommonBehaviour {
    COMPONENT(TweenAlphaImage, CommonBehaviour)
public:
    void StartTween();
    void StopTween() { _tween.Cancel(); }

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool _loop = true;
    TweenEaseType _loopType = TweenEaseType::pingPong;
    float _tweenDuration = 0.5f;
    Ref<Image> _targetImage;
    TweenHandle _tween;
};
