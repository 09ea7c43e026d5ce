/*
 * Adds holding to the toggle: a press starts a timer, the release stops it, and a timer that runs
 * out takes the click away.
 */
#include "client/ui/widgets/CommonToggle.h"

DESCRIBE(CommonToggle, LongClickDuration, onLongClick)

void CommonToggle::OnEnabled() {
    Base::OnEnabled();
    if (!isOnDefault) return;
    if (Group())
        SettleInGroup();
    else
        SetOn(true);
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
    // Ends the press for the base now. The override of this class would stop the very task that is
    // running.
    AudibleToggle::OnPointerUp(*data);
    onLongClick.Execute();
}
