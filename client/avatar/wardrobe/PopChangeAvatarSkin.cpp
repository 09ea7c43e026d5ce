#include "client/avatar/wardrobe/PopChangeAvatarSkin.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarPacket.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/color/SkinColorPicker.h"
#include "client/base/CommonUtility.h"
#include "client/community/couple/CoupleScene.h"
#include "client/lobby/MainScene.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/hall/VizErodEvazUzidScene.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/CommonButton.h"

DESCRIBE(PopChangeAvatarSkin, _dancer, _picker, _changeButton, OnClickOriginally, OnClickChange)

static const EquipAvatarInfo& Worn() { return NetDataManager::PlayerData().EquipAvatar; }

void PopChangeAvatarSkin::Open() {
    OpenPop();
    _dancer->Show(Worn());
    _picker->OnPick.Add(this, &PopChangeAvatarSkin::SetAvatarSkin);
    OnClickOriginally();
}

void PopChangeAvatarSkin::SetAvatarSkin(Color skinColor) {
    _currSkinColor = skinColor;
    if (_dancer->Avatar()) _dancer->Avatar()->SetSkinColor(skinColor);
    _changeButton->SetInteractable(skinColor != Worn().SkinColor);
}

void PopChangeAvatarSkin::OnClickOriginally() {
    _picker->Clear();
    SetAvatarSkin(Worn().SkinColor);
}

void PopChangeAvatarSkin::OnClickChange() {
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("pop_skin_change_use_notice"),
                                               {this, &PopChangeAvatarSkin::Change});
}

void PopChangeAvatarSkin::Change() {
    PacketManager::GetPacketProc<AvatarPacket>().RequestChangeSkinColor(
        CommonUtility::ColorToStringRGB(_currSkinColor));
}

void PopChangeAvatarSkin::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return; // the service says why
    if (Ref<MainScene> lobby = SceneBase::Current().As<MainScene>()) lobby->SetChangeSkinColor(Worn().SkinColor);
    if (auto hall = SceneBase::Current().As<VizErodEvazUzidScene>()) hall->SetChangeSkinColor(Worn().SkinColor);
    if (auto couple = SceneBase::Current().As<CoupleScene>()) couple->SetChangeSkinColor(Worn().SkinColor);
    ClosePop();
}
