/*
 * Shows a grade as a pooled picture that is scaled and faded in, then faded out and returned. Wake
 * builds the pool, which moves pictures between the parents for used and unused ones;
 * SetJudgeMentUI takes one and sets it up, and SetJudgeMentAnimation starts the tweens, the last
 * of which releases it.
 */
#include "client/rhythm/touch/pop/PopStarJudgeMentUI.h"

#include "engine/render/SpriteRenderer.h"
#include "engine/tween/Tween.h"

DESCRIBE(PopStarJudgeMentSpriteInfo, Judgement, JudgeMentSprite)
DESCRIBE(PopStarJudgeMentAnimationInfo, StartScale, EndScale, ScaleAnimationTime, ScaleTweenType, StartAlpha, EndAlpha,
         AlphaAnimationTime, AlphaTweenType, DelayTime, DisappearAlpha, DisappearAlphaAnimationTime,
         DisappearAlphaTweenType)
DESCRIBE(PopStarJudgeMentUI, _judgeMentImageObject, _defaultCreateCount, _expandCreateCount, _defaultParent, _useParent,
         _judgeMentSpriteInfo, _defaultJudgeMentAnimation, _missJudgeMentAnimation, _animationColor)

void PopStarJudgeMentUI::Wake() {
    CommonBehaviour::Wake();
    auto put = [](const Ref<SpriteRenderer>& picture, const Ref<Transform>& parent) {
        picture->GetObject().SetParent(&parent->GetObject(), /*keepWorld=*/false);
    };
    _pool = std::make_unique<Pool>();
    _pool->InitializeCreateCount = _defaultCreateCount;
    _pool->ExpandCreateCount = _expandCreateCount;
    // Captures put by value, as the pool calls this after Wake has returned.
    _pool->OnTake = {this, [=, this](Ref<SpriteRenderer> picture) { put(picture, _useParent); }};
    _pool->OnRelease = {this, [=, this](Ref<SpriteRenderer> picture) { put(picture, _defaultParent); }};
    _pool->SetOnCreate({this, [this] { return Instantiate(_judgeMentImageObject, &_defaultParent->GetObject()); }});
}

void PopStarJudgeMentUI::SetJudgeMentUI(Judgement judgement, Vector2 position) {
    Pool::Wrapper picture = _pool->Take();
    auto info = std::ranges::find(_judgeMentSpriteInfo, judgement, &PopStarJudgeMentSpriteInfo::Judgement);
    // A grade without an entry in the list gets no sprite, but still runs through the animation
    // and back to the pool.
    picture.Value()->SetSprite(info == _judgeMentSpriteInfo.end() ? nullptr : info->JudgeMentSprite);
    picture.Value()->SetSortingOrder(++_shownCount); // the newest one can be read
    picture.Value()->GetTransform().SetPosition(Vector3(position));
    SetJudgeMentAnimation(picture, judgement == Judgement::Miss ? _missJudgeMentAnimation : _defaultJudgeMentAnimation);
}

void PopStarJudgeMentUI::SetJudgeMentAnimation(const Pool::Wrapper& picture,
                                               const PopStarJudgeMentAnimationInfo& animation) {
    SpriteRenderer& sprite = *picture.Value();
    Color color = _animationColor;
    // The colour is shared by all grades; only its alpha comes from the animation.
    color.a = animation.StartAlpha;
    sprite.SetColor(color);
    Tween::Scale(sprite.GetTransform(), {Vector3(animation.StartScale), Vector3(animation.EndScale)},
                 animation.ScaleAnimationTime, {.ease = animation.ScaleTweenType});
    Tween::Fade(sprite, {animation.StartAlpha, animation.EndAlpha}, animation.AlphaAnimationTime,
                {.ease = animation.AlphaTweenType});
    // Started together with the others, so DelayTime counts from the moment the grade appears:
    // with AlphaAnimationTime 0.2 and DelayTime 0.7 it stays at EndAlpha for 0.5 seconds. The
    // callback keeps its own copy of the wrapper, because the caller's is gone by then.
    Tween::Fade(sprite, {animation.EndAlpha, animation.DisappearAlpha}, animation.DisappearAlphaAnimationTime,
                {.ease = animation.DisappearAlphaTweenType,
                 .delay = animation.DelayTime,
                 .onEnd = {this, [picture] { picture.Release(); }}});
}
