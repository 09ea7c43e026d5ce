/*
 * Turns pointer events into clicks, long clicks and repeated presses. A click passes the delay
 * check, then sound and animation, then the online check, and only then reaches the base and the
 * template's own calls. Pressing starts two timed tasks side by side, and release or a new press
 * stops both.
 */
#include "client/ui/widgets/CommonButton.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/sound/SoundManager.h"
#include "client/net/NetworkReachabilityState.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Clock.h"
#include "engine/tween/Tween.h"

DESCRIBE_ENUM(CommonButton::ClickAnimationType, None, Default, UpAndDown)
DESCRIBE(CommonButton, onLongClick, onPress, _longClickDuration, _pressCheckDuration, _onClickEvent, _clickSound,
         _clickSoundVolume, _animationType, _animationObjList, _onlineCheck, _useClickDelay, _clickDelayTime,
         _upAndDownUpScale, _upAndDownDownScale, firstScale, secondScale)

void CommonButton::OnPointerClick(PointerEventData& data) {
    // Comes before the sound, so the refused tap of a double tap is silent.
    if (_useClickDelay && IsTooEarly()) return;
    if (IsInteractable()) {
        SoundManager::Instance().Play(_clickSound, _clickSoundVolume);
        if (_animationType == ClickAnimationType::Default) Bounce();
    }
    if (_onlineCheck && IsRefusedOffline()) return;
    Ref<CommonButton> self = this; // a click may destroy it
    Base::OnPointerClick(data);
    // Asked again, since what the base called may have destroyed the button or made it unusable.
    if (self && IsInteractable()) _onClickEvent.Execute();
}

bool CommonButton::IsTooEarly() {
    double now = Clock::RealTime();
    // A refused click doesn't move _clickTime, so the delay counts from the last accepted one:
    // with 0.5 s, of clicks at 0, 0.4 and 0.6 s only the second is refused. A negative time means
    // no click yet.
    if (_clickTime >= 0 && now < _clickTime + _clickDelayTime) return true;
    _clickTime = now;
    return false;
}

bool CommonButton::IsRefusedOffline() const {
    if (GameManager::IsAwake() && GameManager::NetworkState().IsOnLine()) return false;
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("OFFLINE_MSG_02"));
    return true;
}

void CommonButton::Bounce() const {
    for (const Ref<SceneObject>& object : _animationObjList) {
        Transform& target = object->GetTransform();
        Tween::Scale(target, {firstScale, {1, 1, 1}}, 0.3f, {.isRealTime = true});
        // The delays chain the three tweens: 0.3 s, then 0.1 s, then 0.1 s, half a second in all.
        Tween::Scale(target, secondScale, 0.1f, {.delay = 0.3f, .isRealTime = true});
        Tween::Scale(target, Vector3(1, 1, 1), 0.1f, {.delay = 0.4f, .isRealTime = true});
    }
}

void CommonButton::ScaleTo(Vector3 scale) const {
    if (_animationType != ClickAnimationType::UpAndDown) return;
    for (const Ref<SceneObject>& object : _animationObjList) Tween::Scale(object->GetTransform(), scale, 0.1f);
}

void CommonButton::OnPointerDown(PointerEventData& data) {
    Base::OnPointerDown(data);
    StopHolding(); // by another finger
    if (!IsInteractable()) return;
    ScaleTo(_upAndDownUpScale);
    _longClickTask = StartTask(WaitForLongClick());
    _pressTask = StartTask(RepeatPress());
}

void CommonButton::OnPointerUp(PointerEventData& data) {
    Base::OnPointerUp(data);
    StopHolding();
    ScaleTo(_upAndDownDownScale); // also when it can't be used any more since it was pressed
}

void CommonButton::StopHolding() {
    _longClickTask.Stop();
    _pressTask.Stop();
}

Task<> CommonButton::WaitForLongClick() {
    co_await Wait::Seconds(_longClickDuration);
    onLongClick();
}

Task<> CommonButton::RepeatPress() {
    while (true) {
        // Waits first, so a tap shorter than one interval never calls onPress.
        co_await Wait::Seconds(_pressCheckDuration);
        onPress();
    }
}
