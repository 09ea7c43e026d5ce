/*
 * Shows the likes, and makes the number and its picture swell whenever more arrive. The value that
 * was last shown is also the running total to which the next rise is added.
 */
#include "client/minigames/showpuzzle/ShowPuzzleLikeUI.h"

#include "client/app/sound/SoundManager.h"
#include "client/minigames/showpuzzle/ShowPuzzleUtility.h"
#include "engine/animation/Animator.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShowPuzzleLikeUI, _likeScoreAnim, _likeScoreAnimState, _scoreTxt, _scoreImg, _toScale, _scaleTime)

void ShowPuzzleLikeUI::Show(int likes) {
    _tweenScoreTextCurrentValue = likes;
    _scoreTxt->SetText(std::to_string(likes));
}

void ShowPuzzleLikeUI::SetScoreTextUpTween(int likes) {
    // The sum stops at MaxScore: 999,999,990 and another 20 show as 999,999,999.
    Show(std::min(ShowPuzzleUtility::MaxScore, _tweenScoreTextCurrentValue + likes));
    _likeScoreAnim->Play(_likeScoreAnimState);
    // Cancelled first, so that quick arrivals don't leave two tweens pulling at one scale.
    _textTween.Cancel();
    _imageTween.Cancel();
    _textTween = Tween::Scale(_scoreTxt->GetTransform(), _toScale, _scaleTime);
    _imageTween = Tween::Scale(*_scoreImg, _toScale, _scaleTime, {.onEnd = {this, &ShowPuzzleLikeUI::ShrinkBack}});
}

void ShowPuzzleLikeUI::ShrinkBack() {
    constexpr Vector3 Rest{1, 1, 1};
    // The number snaps back at once; only the picture takes _scaleTime to shrink.
    _scoreTxt->GetTransform().SetLocalScale(Rest);
    _imageTween = Tween::Scale(*_scoreImg, Rest, _scaleTime);
    SoundManager::Instance().Play(FXSound::Showpuzzle_nice);
}
