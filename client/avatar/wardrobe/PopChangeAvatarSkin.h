#pragma once

#include "client/ui/PopUpBase.h"

class AvatarWindow;
class CommonButton;
class SkinColorPicker;

// Where the player tries on skin colours, and has a ticket spent on one.
class PopChangeAvatarSkin : public PopUpBase {
    COMPONENT(PopChangeAvatarSkin, PopUpBase)
public:
    static Ref<PopChangeAvatarSkin> CreatePop() {
        return CreateFrom<PopChangeAvatarSkin>("Popup/MyBag/PopChangeAvatarSkin");
    }
    void Open();

private:
    void OnClickOriginally();
    void OnClickChange();
    Task<> Change();
    void SetAvatarSkin(Color skinColor);

    Ref<AvatarWindow> _dancer;
    Ref<SkinColorPicker> _picker;
    Ref<CommonButton> _changeButton;
    Color _currSkinColor;
    TaskHandle _changing;
};
