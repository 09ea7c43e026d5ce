#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/tween/TweenHandle.h"

class Animator;
class TextLabel;

// The likes of a play. They count up as they fly in, and the counter beats with each.
class ShowPuzzleLikeUI : public CommonBehaviour {
    COMPONENT(ShowPuzzleLikeUI, CommonBehaviour)
public:
    void Show(int likes);
    void SetScoreTextUpTween(int likes); // so many more have come

private:
    void ShrinkBack();

    Ref<Animator> _likeScoreAnim;
    std::string _likeScoreAnimState = "Show";
    Ref<TextLabel> _scoreTxt;
    Ref<Transform> _scoreImg;
    Vector3 _toScale{1.2f, 1.2f, 1};
    float _scaleTime = 0.2f;

    int _tweenScoreTextCurrentValue = 0;
    TweenHandle _textTween, _imageTween;
};
