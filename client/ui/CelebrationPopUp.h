#pragma once

#include "client/ui/PopUpBase.h"
#include "engine/tween/Ease.h"
#include "engine/tween/TweenHandle.h"

class Graphic;

// A popup that celebrates something: a band opens across the screen and a beam closes over it, the title follows, and
// at last the player is invited to touch the screen, which goes on or closes. What has been won lies on the band:
//
//     void PopTrainingUp::OpenPop(…) {
//         Celebrate();                 // opens it, too
//         _levelText->SetText(…);
//     }
//
// Parts that the template leaves out don't take part. `Look/Motion/Celebration.xml` has all of them.
class CelebrationPopUp : public PopUpBase {
    COMPONENT(CelebrationPopUp, PopUpBase)
protected:
    void Celebrate();
    void ShowTitle();
    void ShowBands(); // from the beginning, with the invitation to touch: for each page of what there is to see

private:
    void Open(const Ref<Transform>& band, float startScale, float endScale, float seconds, TweenEaseType ease,
              TweenHandle& tween);
    void InviteTouch();

    Ref<SceneObject> _titleObject, _screenTouchTextGroupObject, _screenTouchButton;
    Ref<Graphic> _screenTouchText;
    Ref<Transform> _bgTransform, _laserTransform;
    float _titleActiveDelayTime = 0.4f, _screenTouchActiveDelayTime = 1.5f;
    float _screenTouchTextEffectStartAlpha = 1, _screenTouchTextEffectEndAlpha = 0.5f;
    float _screenTouchTextEffectActionTime = 0.5f;
    float _bgStartScale = 0, _bgEndScale = 1, _bgActionTime = 0.3f; // the heights of the band
    TweenEaseType _bgTweenType = TweenEaseType::easeInOutCubic;
    float _laserStartScale = 20, _laserEndScale = 1, _laserActionTime = 0.6f;
    TweenEaseType _laserTweenType = TweenEaseType::easeOutCubic;

    TweenHandle _titleTween, _bgTween, _laserTween, _screenTouchActiveTween, _screenTouchEffectTween;
};
