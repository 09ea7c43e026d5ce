#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/ui/IAppearDisappearObject.h"
#include "engine/tween/Tween.h"

enum class MoveObjectState : int { None, Appear, Disappear };

// Slides its object between its home, where the template puts it, and a hidden place. While it is shown the scene knows
// it and can send it away.
class AppearDisappearMoveObject : public CommonBehaviour, public IAppearDisappearObject {
    COMPONENT(AppearDisappearMoveObject, CommonBehaviour)
public:
    // A time of -1 is the default one. Nothing happens, and nobody is called, when it is already there or on its way. A
    // move that is under way goes on beside the new one, and each puts the object at its own end.
    void AppearAction(float actionTime = -1, float delayTime = 0, Action<void()> doneCallback = {});
    void DisAppearAction(float actionTime = -1, float delayTime = 0, Action<void()> doneCallback = {});
    void DisAppear(bool isUnconditional) override { DisAppearAction(); }
    void SetState(MoveObjectState state); // without moving

    bool IsAction() const { return _isAction; } // whether it moves
    bool IsAppear() const { return _state == MoveObjectState::Appear; }
    TweenEaseType TweenType() const { return _tweenType; }
    float DurationTime() const override { return _defaultMoveTime; }
    void SetDurationTime(float seconds) { _defaultMoveTime = seconds; }

protected:
    void Start() override;
    virtual Vector3 Place() const;
    virtual void SetPlace(Vector3 place);

private:
    void Init();
    void Act(MoveObjectState state, float actionTime, float delayTime, Action<void()> doneCallback);
    void SetObjectsActive(bool isActive);

    Vector3 _disAppearPosition; // the hidden place, seen from home
    TweenEaseType _tweenType = TweenEaseType::linear;
    float _defaultMoveTime = 0.2f;                 // seconds
    bool _startDisAppear = false;                  // begins hidden
    std::vector<Ref<SceneObject>> _directOnOffObj; // from the start of an appearance to that of the next leave
    bool _ignoreTimeScale = false;

    Vector3 _originePos;
    bool _isAction = false, _isInit = false;
    MoveObjectState _state = MoveObjectState::None;
};

// The same for a part of the 2D interface, which stays with its anchors when the screen changes its size.
class AppearDisappearMoveUIObject : public AppearDisappearMoveObject {
    COMPONENT(AppearDisappearMoveUIObject, AppearDisappearMoveObject)
protected:
    Vector3 Place() const override;
    void SetPlace(Vector3 place) override;
};
