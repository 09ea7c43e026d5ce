#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class AvatarWindow;
class CommonButton;
class SkinColorPicker;

// Where the player tries on skin colours, and has a ticket spent on one.
class PopChangeAvatarSkin : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopChangeAvatarSkin, PopUpBase)
    PACKET_CALLBACK(AVATAR_MINOR::ChangeSkinColor)
public:
    static Ref<PopChangeAvatarSkin> CreatePop() {
        return CreateFrom<PopChangeAvatarSkin>("Popup/MyBag/PopChangeAvatarSkin");
    }
    void Open();
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void OnClickOriginally();
    void OnClickChange();
    void Change();
    void SetAvatarSkin(Color skinColor);

    Ref<AvatarWindow> _dancer;
    Ref<SkinColorPicker> _picker;
    Ref<CommonButton> _changeButton;
    Color _currSkinColor;
};
