/*
 * Holds the settings and the interface for grades that pop up on the field: a sprite for each
 * grade, the course of the animation, and the pool that SetJudgeMentUI takes its pictures from.
 * Wake has to run before the first call, as it creates that pool.
 */
#pragma once

#include "client/base/ObjectPool.h"
#include "engine/render/Sprite.h"
#include "engine/tween/AnimationCurve.h"
#include "engine/tween/Ease.h"
#include "protocol/Enums.h"

class SpriteRenderer;

// The first entry for a grade counts; later ones for the same grade are not looked at.
struct PopStarJudgeMentSpriteInfo {
    RECORD(PopStarJudgeMentSpriteInfo)
    ::Judgement Judgement{};
    Shared<Sprite> JudgeMentSprite;
};

// A grade comes out, stays for a moment and goes. Times are in seconds.
struct PopStarJudgeMentAnimationInfo {
    RECORD(PopStarJudgeMentAnimationInfo)
    Vector2 StartScale{1, 1}, EndScale{1, 1};
    float ScaleAnimationTime = 0;
    TweenEaseType ScaleTweenType = TweenEaseType::linear;
    float StartAlpha = 0, EndAlpha = 1, AlphaAnimationTime = 0;
    TweenEaseType AlphaTweenType = TweenEaseType::linear;
    // DelayTime runs from the appearance, not from the end of the first fade.
    float DelayTime = 0, DisappearAlpha = 0, DisappearAlphaAnimationTime = 0;
    TweenEaseType DisappearAlphaTweenType = TweenEaseType::linear;
};

// Writes each grade where the note was.
class PopStarJudgeMentUI : public CommonBehaviour {
    COMPONENT(PopStarJudgeMentUI, CommonBehaviour)
public:
    void SetJudgeMentUI(Judgement judgement, Vector2 position);

protected:
    void Wake() override;

private:
    using Pool = ObjectPool<SpriteRenderer>;
    void SetJudgeMentAnimation(const Pool::Wrapper& picture, const PopStarJudgeMentAnimationInfo& animation);

    Ref<SpriteRenderer> _judgeMentImageObject;
    int _defaultCreateCount = 10, _expandCreateCount = 5;
    Ref<Transform> _defaultParent, _useParent;
    std::vector<PopStarJudgeMentSpriteInfo> _judgeMentSpriteInfo;
    PopStarJudgeMentAnimationInfo _defaultJudgeMentAnimation, _missJudgeMentAnimation;
    // Its alpha is not used; StartAlpha replaces it.
    Color _animationColor;

    std::unique_ptr<Pool> _pool;
    // Sorting order of the newest picture; it only goes up.
    int _shownCount = 0;
};
