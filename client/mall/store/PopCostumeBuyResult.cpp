/*
 * Fades a short notice in, holds it and fades it out, after which it closes itself. With the
 * default times that takes about 0.15 + 1.5 + 0.3 = 1.95 seconds.
 */
#include "client/mall/store/PopCostumeBuyResult.h"

#include "client/app/sound/SoundManager.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(PopCostumeBuyResult, _shoppingPointObject, _pointText, _fadeGroup, _waitTime, _appearTime, _disappearTime)

void PopCostumeBuyResult::Open(int fashionPoint, int point) {
    OpenPop();
    if (fashionPoint < 1 && point < 1) return ClosePop();
    // Fashion points alone are enough to run the notice, but only shopping points are displayed.
    _shoppingPointObject->SetActive(point > 0);
    _pointText->SetCount(point);
    StartTask(ResultAnimation());
}

Task<> PopCostumeBuyResult::ResultAnimation() {
    SoundManager::Instance().Play(FXSound::Shop_Get_Point);
    co_await Fade(0, 1, _appearTime);
    // A skip ends only the wait, so the fade-out still plays. One made during the fade-in is
    // remembered and leaves out the wait entirely.
    for (float waited = 0; !_clickSkip && waited < _waitTime; waited += Clock::DeltaTime()) co_await Wait::NextFrame();
    co_await Fade(1, 0, _disappearTime);
    ClosePop();
}

Task<> PopCostumeBuyResult::Fade(float from, float to, float seconds) {
    _fadeGroup->SetAlpha(from);
    Tween::Value(this, {from, to}, seconds, [this](float alpha) { _fadeGroup->SetAlpha(alpha); });
    co_await Wait::Seconds(seconds);
    // Sets the exact end value, whatever the tween's last step was.
    _fadeGroup->SetAlpha(to);
}
