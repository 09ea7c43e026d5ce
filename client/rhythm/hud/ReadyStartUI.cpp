/*
 * Makes an animation end when the dance begins, by waiting or by playing it faster.
 */
#include "client/rhythm/hud/ReadyStartUI.h"

#include "engine/animation/Animator.h"

DESCRIBE(ReadyStartUI, _animator, _animationStateName, _totalAnimationTime)

void ReadyStartUI::StartAction(float startTime) {
    if (startTime <= 0) return;
    // For an animation of 1 second, 3 seconds left give speed 1 and a delay of 2; 0.5 left give
    // speed 2 and no delay.
    _animator->SetSpeed(std::max(_totalAnimationTime / startTime, 1.0f));
    _play.Stop();
    _play = StartTask(Play(std::max(startTime - _totalAnimationTime, 0.0f)));
}

Task<> ReadyStartUI::Play(float delay) {
    if (delay > 0) co_await Wait::Seconds(delay);
    _animator->Play(_animationStateName);
}
