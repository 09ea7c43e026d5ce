/*
 * Runs one camera shot, whose length comes from a timer, an animation or a dolly track. Switching
 * it on rewinds the cart and shows the objects before the camera gets its priority, either at once
 * or at the end of the frame. The tempo scales animators and cart alike, from a cart speed that is
 * read once and kept.
 */
#include "client/rhythm/stage/StageCameraSet.h"

#include "engine/animation/Animator.h"
#include "engine/camera/DollyCart.h"
#include "engine/camera/VirtualCamera.h"

DESCRIBE_ENUM(FinishConditionType, Track, Timer, Animator)
DESCRIBE(FinishVarGroup, type, desiredTime, aniTotalLength)
DESCRIBE(StageCameraSet, _objectGroup, _virtualCamera, _dollyCart, _anims, _finishVarGroup, _desiredPlaySpeed)

void StageCameraSet::Wake() {
    Base::Wake();
    TryRetrieveOriCartSpeed();
    // Goes past EnableCameraSet, which would return early because the set already counts as off.
    Switch(/*enable=*/false, 0);
}

float StageCameraSet::TotalAnimationTime() const {
    float speed = _desiredPlaySpeed * _configuredBPMSpeed, seconds = 0;
    // A desired time of 6 at play speed 1.5 and tempo 1 takes 4 seconds.
    if (_finishVarGroup.type == FinishConditionType::Timer) seconds = _finishVarGroup.desiredTime / speed;
    if (_finishVarGroup.type == FinishConditionType::Animator) seconds = _finishVarGroup.aniTotalLength / speed;
    if (_finishVarGroup.type == FinishConditionType::Track && _dollyCart && _dollyCart->Track())
        seconds = std::abs(_dollyCart->Track()->End(_dollyCart->Units()) / _dollyCart->Speed());
    // A speed of zero gives infinity or NaN, which becomes 0 here.
    return std::isfinite(seconds) ? seconds : 0;
}

void StageCameraSet::EnableCameraSet(bool enable, bool sync, int priority) {
    if (_isEnable == enable) return;
    // A switch still waiting for the end of the frame would otherwise undo this newer one.
    _syncCo.Stop();
    _isEnable = enable;
    if (enable && _dollyCart) _dollyCart->SetPosition(0);
    if (enable && _objectGroup) _objectGroup->SetActive(true);
    if (sync)
        _syncCo = StartTask(DelaySetActive(enable, priority));
    else
        Switch(enable, priority);
}

Task<> StageCameraSet::DelaySetActive(bool enable, int priority) {
    co_await Wait::EndOfFrame();
    Switch(enable, priority);
}

void StageCameraSet::Switch(bool enable, int priority) {
    if (!enable && _objectGroup) _objectGroup->SetActive(false);
    if (_virtualCamera) _virtualCamera->SetPriority(priority);
}

void StageCameraSet::TryRetrieveOriCartSpeed() {
    // Read only while unset, since ApplySpeed overwrites the cart's speed and a later reading
    // would compound the factors.
    if (_dollyCart && _cartOriSpeed == INVALID_SPEED) _cartOriSpeed = _dollyCart->Speed();
}

void StageCameraSet::ApplySpeed(float normalizedBPMSpeed) {
    _configuredBPMSpeed = normalizedBPMSpeed;
    TryRetrieveOriCartSpeed();
    float speed = _desiredPlaySpeed * normalizedBPMSpeed;
    for (const Ref<Animator>& animator : _anims)
        if (animator) animator->SetSpeed(speed);
    if (_dollyCart) _dollyCart->SetSpeed(speed * _cartOriSpeed);
}
