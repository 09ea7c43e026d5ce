#pragma once

#include "client/app/sound/FXSound.h"
#include "engine/ui/Dropdown.h"

// A dropdown that is heard when its list opens and closes.
class CommonDropDown : public Dropdown {
    COMPONENT(CommonDropDown, Dropdown)
public:
    void OnPointerClick(PointerEventData& data) override;

protected:
    void DestroyBlocker(const Ref<SceneObject>& blocker) override;

private:
    void PlayClick() const;

    FXSound _clickSound = FXSound::Btn_Click;
    float _clickSoundVolume = 1;
};
