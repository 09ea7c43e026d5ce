#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class Animator;

// How two teams stand against each other: one band, of which the stronger team takes more. While it is close, it beats.
class TeamBalanceUI : public CommonBehaviour {
    COMPONENT(TeamBalanceUI, CommonBehaviour)
public:
    void Show(int64_t red, int64_t blue);

private:
    void ShowPart(float red);

    Ref<RectTransform> _redPart, _meeting; // the band's left part, and where both meet
    Ref<Animator> _animator;               // "IsClose", "IsBehind"

    float _part = 0.5f;
    TweenHandle _move;
};
