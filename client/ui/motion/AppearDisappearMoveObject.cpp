/*
 * Slides an object between its home and a hidden place, and enters it with the current scene while
 * it is shown. Both actions go through Act, which switches the state at once and then tweens
 * through the virtual SetPlace; the variant for the interface only replaces how a place is read
 * and set.
 */
#include "client/ui/motion/AppearDisappearMoveObject.h"

#include "client/app/scenes/SceneBase.h"

DESCRIBE(AppearDisappearMoveObject, _disAppearPosition, _tweenType, _defaultMoveTime, _startDisAppear, _directOnOffObj,
         _ignoreTimeScale)
DESCRIBE(AppearDisappearMoveUIObject)

Vector3 AppearDisappearMoveObject::Place() const { return GetTransform().LocalPosition(); }
void AppearDisappearMoveObject::SetPlace(Vector3 place) { GetTransform().SetLocalPosition(place); }
Vector3 AppearDisappearMoveUIObject::Place() const { return GetRect().AnchoredPosition(); }
void AppearDisappearMoveUIObject::SetPlace(Vector3 place) { GetRect().SetAnchoredPosition(place.XY()); }

void AppearDisappearMoveObject::Start() {
    CommonBehaviour::Start();
    Init();
}

// An action may come before Start, so Act calls this as well. Home is read just once and before
// anything moves, or the hidden place could be taken for it.
void AppearDisappearMoveObject::Init() {
    if (_isInit) return;
    _originePos = Place();
    _isInit = true;
    if (!_startDisAppear) return;
    SetPlace(_originePos + _disAppearPosition);
    SetState(MoveObjectState::Disappear);
    SetObjectsActive(false);
}

void AppearDisappearMoveObject::SetState(MoveObjectState state) {
    _state = state;
    Ref<SceneBase> scene = SceneBase::Current();
    if (!scene) return;
    if (state == MoveObjectState::Appear) scene->AddAppearDisappear(this);
    if (state == MoveObjectState::Disappear) scene->RemoveAppearDisappear(this);
}

void AppearDisappearMoveObject::AppearAction(float actionTime, float delayTime, Action<void()> doneCallback) {
    Act(MoveObjectState::Appear, actionTime, delayTime, std::move(doneCallback));
}

void AppearDisappearMoveObject::DisAppearAction(float actionTime, float delayTime, Action<void()> doneCallback) {
    Act(MoveObjectState::Disappear, actionTime, delayTime, std::move(doneCallback));
}

void AppearDisappearMoveObject::Act(MoveObjectState state, float actionTime, float delayTime,
                                    Action<void()> doneCallback) {
    Init();
    // The state None equals neither target, so the first action runs in either direction.
    if (_state == state) return;
    bool appears = state == MoveObjectState::Appear;
    SetObjectsActive(appears);
    SetState(state);
    _isAction = true;

    // With home at x = 100 and an offset of -300 the hidden place is -200, and appearing runs from
    // -200 to 100.
    Vector3 hidden = _originePos + _disAppearPosition;
    Vector3 from = appears ? hidden : _originePos, to = appears ? _originePos : hidden;
    // The callback runs before the final place is set, and IsAction still gives true in it.
    auto end = [=, this] {
        doneCallback();
        SetPlace(to);
        _isAction = false;
    };
    // Set at once, so the object already stands at its starting point during a delay.
    SetPlace(from);
    // Any negative time means the default, while 0 is taken as it is.
    Tween::Value(this, {from, to}, actionTime < 0 ? _defaultMoveTime : actionTime, &AppearDisappearMoveObject::SetPlace,
                 {.ease = _tweenType, .delay = delayTime, .isRealTime = _ignoreTimeScale, .onEnd = {this, end}});
}

void AppearDisappearMoveObject::SetObjectsActive(bool isActive) {
    for (const Ref<SceneObject>& object : _directOnOffObj)
        if (object) object->SetActive(isActive);
}
