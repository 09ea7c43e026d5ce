#pragma once

#include "client/ui/widgets/AudibleToggle.h"

// The switch of all screens. It can be held: then the release doesn't turn it.
class CommonToggle : public AudibleToggle {
    COMPONENT(CommonToggle, AudibleToggle)
public:
    EventDelegateList onLongClick;
    float LongClickDuration = 1; // seconds

    void OnPointerDown(PointerEventData& data) override;
    void OnPointerUp(PointerEventData& data) override;

protected:
    void OnEnabled() override;

private:
    Task<> LongClick(PointerEventData* data);

    TaskHandle _longClickTask;
};
