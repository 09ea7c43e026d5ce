#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/app/sound/FXSound.h"
#include "engine/ui/Dropdown.h"

// A dropdown that is heard when its list opens and closes. The back key closes the list before what lies behind it.
class CommonDropDown : public Dropdown, public IPopUp {
    COMPONENT(CommonDropDown, Dropdown)
public:
    void OnPointerClick(PointerEventData& data) override;
    void ClosePopUp(bool isUnconditional) override { Close(); }

protected:
    void DestroyBlocker(const Ref<SceneObject>& blocker) override;

private:
    void PlayClick() const;

    FXSound _clickSound = FXSound::Btn_Click;
    float _clickSoundVolume = 1;
};
