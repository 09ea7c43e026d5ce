/*
 * Runs an alpha tween on an image from enabling to disabling. StartTween cancels the tween before
 * it, so a restart never leaves two of them on one image.
 */
#include "client/ui/motion/TweenAlphaImage.h"

#include "client/ui/motion/TweenAnimationUtility.h"
#include "engine/ui/Image.h"

DESCRIBE(TweenAlphaImage, _loop, _loopType, _tweenDuration, _targetImage, StartTween, StopTween)

void TweenAlphaImage::OnEnabled() {
    CommonBehaviour::OnEnabled();
    if (!_targetImage) _targetImage = GetComponent<Image>();
    StartTween();
}

void TweenAlphaImage::OnDisabled() {
    CommonBehaviour::OnDisabled();
    StopTween();
}

void TweenAlphaImage::StartTween() {
    StopTween();
    _tween = TweenAnimationUtility::ImageTweenAlpha(*_targetImage, _loop, _loopType, _tweenDuration);
}
