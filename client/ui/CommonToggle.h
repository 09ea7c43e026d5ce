#pragma once

#include "client/ui/AudibleToggle.h"
#include "client/ui/EventDelegateList.h"

// The switch of all screens. It tells apart being turned on and off, and can be held: then the release doesn't turn it.
class CommonToggle : public AudibleToggle {
    COMPONENT(CommonToggle, AudibleToggle)
public:
    EventDelegateList onSelected, onUnselected; // what they change on this toggle calls none of them again
    EventDelegateList onLongClick;
    float LongClickDuration = 1; // seconds
    bool isSendEvent = true;     // off: neither onSelected nor onUnselected is called

    void OnPointerDown(PointerEventData& data) override;
    void OnPointerUp(PointerEventData& data) override;

protected:
    void Wake() override;
    void OnEnabled() override;

private:
    void OnTurned(bool isOn);
    Task<> LongClick(PointerEventData* data);

    TaskHandle _longClickTask;
};
