/*
 * Shows a bubble above an avatar for a given time, stretching and fading it in and out. A new
 * showing first cancels the tweens of the last, so an old timer can't hide newer content.
 */
#include "client/social/emoticons/AvatarBubble.h"

#include "client/social/emoticons/EmoticonView.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(AvatarBubble, _emoticon, _scaleObject, _alphaCanvasGroup, _appearAnimationTime, _disAppearAnimationTime,
         _appearTweenType, _disAppearTweenType)

void AvatarBubble::ShowFor(float seconds) {
    Stop();
    GetObject().SetActive(true);
    _hiding = Tween::DelayedCall(this, seconds, &AvatarBubble::Hide);

    // With 0.2 seconds each way, a bubble of 9 seconds grows until 0.2, shrinks from 8.8 and is
    // hidden at 9. One of 0.3 has no time for both and stands at full size.
    const bool isMoving = seconds > _appearAnimationTime + _disAppearAnimationTime;
    SetAppearance(isMoving ? 0 : 1);
    if (!isMoving) return;
    auto show = [this](float value) { SetAppearance(value); };
    _appearing = Tween::Value(this, {0, 1}, _appearAnimationTime, show, {.ease = _appearTweenType});
    _disappearing = Tween::Value(this, {1, 0}, _disAppearAnimationTime, show,
                                 {.ease = _disAppearTweenType, .delay = seconds - _disAppearAnimationTime});
}

void AvatarBubble::SetAppearance(float value) {
    Vector3 scale = _scaleObject->GetTransform().LocalScale();
    scale.y = value;
    _scaleObject->GetTransform().SetLocalScale(scale);
    _alphaCanvasGroup->SetAlpha(value);
}

void AvatarBubble::Stop() {
    for (TweenHandle* tween : {&_hiding, &_appearing, &_disappearing}) tween->Cancel();
}

void AvatarBubble::Hide() {
    Stop();
    GetObject().SetActive(false);
}
