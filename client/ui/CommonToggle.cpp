/*
 * Splits changes of the value into onSelected and onUnselected, and turns a long hold into
 * onLongClick.
 */
#include "client/ui/CommonToggle.h"

DESCRIBE(CommonToggle, onSelected, onUnselected, isSendEvent, LongClickDuration, onLongClick)

void CommonToggle::Wake() {
    Base::Wake();
    onValueChanged.Add(this, &CommonToggle::OnTurned);
}

void CommonToggle::OnEnabled() {
    Base::OnEnabled();
    if (!isOnDefault) return;
    if (Group())
        SettleInGroup();
    else
        SetOn(true);
}

void CommonToggle::OnTurned(bool isOn) {
    // The flag is off while the listeners run, so a change they make to this toggle ends here. If
    // it was off before, it stays off.
    if (!std::exchange(isSendEvent, false)) return;
    (isOn ? onSelected : onUnselected).Execute();
    isSendEvent = true;
}

void CommonToggle::OnPointerDown(PointerEventData& data) {
    Base::OnPointerDown(data);
    _longClickTask.Stop(); // of another finger
    if (IsInteractable()) _longClickTask = StartTask(LongClick(&data));
}

void CommonToggle::OnPointerUp(PointerEventData& data) {
    Base::OnPointerUp(data);
    _longClickTask.Stop();
}

Task<> CommonToggle::LongClick(PointerEventData* data) {
    co_await Wait::Seconds(LongClickDuration);
    data->pointerPress = nullptr; // so that the release is no click
    // Goes past this class's own OnPointerUp, which would stop the very task that is running here.
    AudibleToggle::OnPointerUp(*data);
    onLongClick.Execute();
}
