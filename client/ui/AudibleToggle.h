#pragma once

#include "client/app/FXSound.h"
#include "engine/ui/Toggle.h"

// What the toggles of the game's screens have in common: they are heard, and one can be on each time it appears.
class AudibleToggle : public Toggle {
    COMPONENT(AudibleToggle, Toggle)
public:
    void OnPointerEnter(PointerEventData& data) override;
    void OnPointerClick(PointerEventData& data) override;

protected:
    // At the end of the frame, when all toggles of the group have appeared: what it shall be holds for the others, too.
    void SettleInGroup();

    bool isOnDefault = false; // is on each time it appears

private:
    FXSound hoverSound = FXSound::None, clickSound = FXSound::None;
    float hoverSoundVolume = 1, clickSoundVolume = 1;
};
