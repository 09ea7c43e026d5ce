/*
 * Lets the player try skin colours on a preview of what he wears and asks the server to change to
 * the chosen one. Picks change only _currSkinColor and the preview; the worn outfit is read afresh
 * through Worn() for each comparison.
 */
#include "client/avatar/wardrobe/PopChangeAvatarSkin.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarPacket.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/color/SkinColorPicker.h"
#include "client/base/CommonUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/widgets/CommonButton.h"

DESCRIBE(PopChangeAvatarSkin, _dancer, _picker, _changeButton, OnClickOriginally, OnClickChange)

static const EquipAvatarInfo& Worn() { return NetDataManager::PlayerData().EquipAvatar; }

void PopChangeAvatarSkin::Open() {
    OpenPop();
    // Subscribed before the reset below, which puts picker, preview and button into their starting
    // state.
    _picker->OnPick.Add(this, &PopChangeAvatarSkin::SetAvatarSkin);
    OnClickOriginally();
}

void PopChangeAvatarSkin::SetAvatarSkin(Color skinColor) {
    _currSkinColor = skinColor;
    if (_dancer->Avatar()) _dancer->Avatar()->SetSkinColor(skinColor);
    // Only a colour other than the worn one can be bought, so picking the present colour switches
    // the button off again.
    _changeButton->SetInteractable(skinColor != Worn().SkinColor);
}

void PopChangeAvatarSkin::OnClickOriginally() {
    _picker->Clear();
    _dancer->Show(Worn());
    _currSkinColor = Worn().SkinColor;
    _changeButton->SetInteractable(false);
}

void PopChangeAvatarSkin::OnClickChange() {
    // One change at a time: a second click while the question or the request is open is ignored.
    if (!_changing.IsRunning()) _changing = StartTask(Change());
}

Task<> PopChangeAvatarSkin::Change() {
    const std::string question = LanguageUtility::GetDescription("pop_skin_change_use_notice");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return;
    const std::string color = CommonUtility::ColorToStringRGB(_currSkinColor);
    // A failed request leaves the pop-up open with the colour still chosen, so he can try again.
    if (co_await PacketManager::GetPacketProc<AvatarPacket>().RequestChangeSkinColor(color).Succeeds()) ClosePop();
}
