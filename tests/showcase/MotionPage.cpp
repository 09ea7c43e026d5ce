/*
 * Shows a curve for each of a list of eases, an animated sign and a running clock. Start copies
 * the pattern curve for each ease, then hides it and starts the sign, which OnAgain can restart
 * later.
 */
#include "tests/showcase/MotionPage.h"

#include "engine/animation/SkeletonGraphic.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/TextLabel.h"
#include "tests/showcase/EaseCurve.h"

DESCRIBE(MotionPage, _curve, _sign, _clock, OnSpeed, OnAgain)

void MotionPage::Start() {
    Component::Start();
    for (TweenEaseType ease :
         {TweenEaseType::easeOutQuad,  TweenEaseType::easeInQuad,     TweenEaseType::easeInOutQuad,
          TweenEaseType::easeOutCubic, TweenEaseType::easeInOutCubic, TweenEaseType::easeInQuint,
          TweenEaseType::easeOutQuint, TweenEaseType::easeInOutSine,  TweenEaseType::easeInExpo,
          TweenEaseType::easeOutExpo,  TweenEaseType::easeInCirc,     TweenEaseType::easeOutCirc,
          TweenEaseType::easeInBounce, TweenEaseType::easeOutBounce,  TweenEaseType::easeInBack,
          TweenEaseType::easeOutBack,  TweenEaseType::easeInElastic,  TweenEaseType::easeOutElastic,
          TweenEaseType::easeSpring,   TweenEaseType::punch})
        Instantiate(_curve, _curve->GetObject().Parent())->Show(ease);
    // The pattern shows no ease of its own. It is hidden after the copying, as copies of a hidden
    // object may be hidden too.
    _curve->GetObject().SetActive(false);
    OnAgain();
}

void MotionPage::Update() { _clock->SetText(Format("{0:0.0}", Clock::Time())); }

void MotionPage::OnDisabled() {
    // The time scale belongs to the whole game, so a speed chosen here would otherwise go on after
    // the page is gone.
    Clock::SetTimeScale(1);
    Component::OnDisabled();
}

void MotionPage::OnSpeed(float speed) { Clock::SetTimeScale(speed); }

void MotionPage::OnAgain() {
    // The first call replaces what is playing, the second queues the loop behind it.
    _sign->SetAnimation("00start", /*isLooping=*/false);
    _sign->AddAnimation("01idle", /*isLooping=*/true);
}
