/*
 * Starts a timer for each entry of the direction, then sets the speed and plays the state.
 * SetBPMSpeed writes the same speed, so whichever came last holds.
 */
#include "client/rhythm/stage/ChangeStateObject.h"

#include "engine/animation/Animator.h"
#include "engine/tween/Tween.h"

DESCRIBE(AnimationChange, _playType, _stateName, _speedRatio, _delay)
DESCRIBE(ChangeStateObject, _animator, _states)

void ChangeStateObject::ObjectAction(StageDirectionPlayType type) {
    // The entry is captured by value, so the timer doesn't depend on the list.
    for (const AnimationChange& change : _states)
        if (change._playType == type) Tween::DelayedCall(this, change._delay, [this, change] { Play(change); });
}

void ChangeStateObject::Play(const AnimationChange& change) {
    if (!_animator) return;
    _animator->SetSpeed(change._speedRatio);
    _animator->Play(change._stateName);
}

void ChangeStateObject::SetBPMSpeed(float bpmSpeed) {
    if (_animator) _animator->SetSpeed(bpmSpeed);
}
