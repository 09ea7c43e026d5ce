/*
 * Runs a celebration on tweens and delayed calls. Celebrate opens the popup and starts the title
 * and the bands side by side; with the default times the band is open after 0.3 seconds, the title
 * comes at 0.4, the beam has closed at 0.6 and the invitation follows at 1.5. Every step keeps its
 * handle, so that a restart replaces what is still running.
 */
#include "client/ui/CelebrationPopUp.h"

#include "engine/ui/Graphic.h"

DESCRIBE(CelebrationPopUp, _titleObject, _screenTouchTextGroupObject, _screenTouchButton, _screenTouchText,
         _bgTransform, _laserTransform, _titleActiveDelayTime, _screenTouchActiveDelayTime,
         _screenTouchTextEffectStartAlpha, _screenTouchTextEffectEndAlpha, _screenTouchTextEffectActionTime,
         _bgStartScale, _bgEndScale, _bgActionTime, _bgTweenType, _laserStartScale, _laserEndScale, _laserActionTime,
         _laserTweenType)

static void Show(const Ref<SceneObject>& object, bool isShown) {
    if (object) object->SetActive(isShown);
}

void CelebrationPopUp::Celebrate() {
    OpenPop();
    ShowTitle();
    ShowBands();
}

void CelebrationPopUp::ShowTitle() {
    Show(_titleObject, false);
    // A call left from an earlier start would show the title too soon.
    _titleTween.Cancel();
    _titleTween = Tween::DelayedCall(this, _titleActiveDelayTime, [this] { Show(_titleObject, true); });
}

void CelebrationPopUp::ShowBands() {
    Show(_screenTouchTextGroupObject, false);
    Show(_screenTouchButton, false);
    // The fade of the text repeats without end, so it has to be stopped here.
    _screenTouchEffectTween.Cancel();
    Open(_bgTransform, _bgStartScale, _bgEndScale, _bgActionTime, _bgTweenType, _bgTween);
    Open(_laserTransform, _laserStartScale, _laserEndScale, _laserActionTime, _laserTweenType, _laserTween);
    _screenTouchActiveTween.Cancel();
    _screenTouchActiveTween = Tween::DelayedCall(this, _screenTouchActiveDelayTime, [this] { InviteTouch(); });
}

void CelebrationPopUp::Open(const Ref<Transform>& band, float startScale, float endScale, float seconds,
                            TweenEaseType ease, TweenHandle& tween) {
    if (!band) return;
    tween.Cancel();
    band->GetObject().SetActive(true);
    // Only the height changes: by default the band grows from 0 to 1 and the beam shrinks from 20
    // to 1. The handle belongs to the caller, so the next Open for that part can cancel it.
    tween = Tween::Scale(*band, TweenAxis::Y, {startScale, endScale}, seconds, {.ease = ease});
}

void CelebrationPopUp::InviteTouch() {
    Show(_screenTouchTextGroupObject, true);
    Show(_screenTouchButton, true);
    if (_screenTouchText)
        _screenTouchEffectTween =
            Tween::Fade(*_screenTouchText, {_screenTouchTextEffectStartAlpha, _screenTouchTextEffectEndAlpha},
                        _screenTouchTextEffectActionTime, {.repeats = -1, .loop = TweenEaseType::pingPong});
}
