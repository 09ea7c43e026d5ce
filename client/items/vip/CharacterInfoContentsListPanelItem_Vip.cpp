/*
 * Puts a user's VIP grade on a profile, as a picture and as text, and opens the VIP popup on
 * request.
 */
#include "client/items/vip/CharacterInfoContentsListPanelItem_Vip.h"

#include "client/items/vip/PopVip.h"
#include "client/items/vip/VipUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "engine/core/Format.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CharacterInfoContentsListPanelItem_Vip, _vip_Image, _vipGradeText)

void CharacterInfoContentsListPanelItem_Vip::SetData() {
    // PopVip shows the data of the player who is logged in, so the button appears only where the
    // profile has that player's UserSeq.
    _searchMoreBtnObject->SetActive(_curUserInfo.UserInfo.UserSeq == NetDataManager::PlayerData().UserSeq);
    _vip_Image->SetSprite(VipUtility::GetVIPGradeSprite(_curUserInfo.UserInfo.Vip));
    _vipGradeText->SetText(Format("VIP {0}", _curUserInfo.UserInfo.Vip));
}

void CharacterInfoContentsListPanelItem_Vip::OnSearchMore() {
    if (Ref<PopVip> popup = PopVip::CreatePopup()) popup->OpenPop();
}
