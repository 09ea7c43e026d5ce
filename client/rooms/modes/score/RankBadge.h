#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class Image;
class Sprite;

// The place of a dancer or a team on the scoreboard: a picture for the best ones, and none for those after them.
class RankBadge : public CommonBehaviour {
    COMPONENT(RankBadge, CommonBehaviour)
public:
    void SetRank(int rank);
    void SetRankAnimaion(); // it has changed

private:
    Ref<Image> _rankImage;
    std::vector<Shared<Sprite>> _rankSprite; // the first for the first rank
    Vector3 _rankScale{1.2f, 1.2f, 1.2f};
    float _scoreScaleTime = 0.2f;
    TweenEaseType _rankScaleTweenType = TweenEaseType::linear;
    TweenHandle _tween;
};
