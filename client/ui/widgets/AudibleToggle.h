#pragma once

#include "client/app/sound/FXSound.h"
#include "client/ui/EventDelegateList.h"
#include "engine/ui/Toggle.h"

// What the toggles of the game's screens have in common: they are heard, tell apart being turned on and off, and one
// can be on each time it appears.
class AudibleToggle : public Toggle {
    COMPONENT(AudibleToggle, Toggle)
public:
    EventDelegateList onSelected, onUnselected; // what they change on this toggle calls none of them again
    EventDelegateList onSelectedAgain;          // a tap on one that its group keeps on
    bool isSendEvent = true;                    // off: none of them is called

    void OnPointerEnter(PointerEventData& data) override;
    void OnPointerClick(PointerEventData& data) override;

protected:
    virtual void OnTurned(bool isOn);
    // At the end of the frame, when all toggles of the group have appeared: what it shall be holds for the others, too.
    void SettleInGroup();
    void Wake() override;

    bool isOnDefault = false; // is on each time it appears

private:
    FXSound hoverSound = FXSound::None, clickSound = FXSound::None;
    float hoverSoundVolume = 1, clickSoundVolume = 1;
};
