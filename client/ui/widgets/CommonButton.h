#pragma once

#include "client/app/sound/FXSound.h"
#include "client/ui/EventDelegateList.h"
#include "engine/ui/Button.h"

// The button of all screens: it is heard and gives way when it is pressed, can be held, and may refuse double taps.
// Code that only listens to `onClick` holds it as a Button.
class CommonButton : public Button {
    COMPONENT(CommonButton, Button)
public:
    enum class ClickAnimationType { None, Default, UpAndDown };

    BindableEvent<> onLongClick; // once, when it has been held for a while; the release clicks all the same
    BindableEvent<> onPress;     // again and again while it is held
    float LongClickDuration() const { return _longClickDuration; } // seconds

    void OnPointerDown(PointerEventData& data) override;
    void OnPointerUp(PointerEventData& data) override;
    void OnPointerClick(PointerEventData& data) override;

private:
    bool IsTooEarly(); // after the last click
    bool IsRefusedOffline() const;
    void Bounce() const;
    void ScaleTo(Vector3 scale) const;
    void StopHolding();
    Task<> WaitForLongClick();
    Task<> RepeatPress();

    float _longClickDuration = 1, _pressCheckDuration = 1;
    EventDelegateList _onClickEvent; // after `onClick`
    FXSound _clickSound = FXSound::Btn_Click;
    float _clickSoundVolume = 1;
    ClickAnimationType _animationType = ClickAnimationType::Default;
    std::vector<Ref<SceneObject>> _animationObjList; // what the animation scales
    bool _onlineCheck = false;                       // spare: who is offline hears so from his request
    bool _useClickDelay = false;  // for what a single tap spends: the second one of a double tap would spend again
    float _clickDelayTime = 0.5f; // real seconds
    Vector3 _upAndDownUpScale{1.1f, 1.1f, 1}, _upAndDownDownScale{1, 1, 1};
    Vector3 firstScale{0.9f, 0.9f, 1}, secondScale{0.98f, 0.98f, 1};

    TaskHandle _longClickTask, _pressTask;
    double _clickTime = -1;
};
DESCRIBED_ENUM(CommonButton::ClickAnimationType)
