#include "client/social/chatroom/PopChatRoom_ChatMenuUser.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/social/chat/ChatManager.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopChatRoom_ChatMenuUser, _userProfileUI, _nickNameText, _myMark, OnClickProfile)

void PopChatRoom_ChatMenuUser::Initialize(const Messages::ChatUserData& user) {
    _userSeq = user.UserSeq;
    _userProfileUI->SetProfile(user.Profile, user.UserSeq, user.Gender, /*useFrame=*/true,
                               /*useLevel=*/true, user.Level);
    _userProfileUI->SetActiveProfileBtn(false); // the whole row opens it
    _nickNameText->SetText(user.Name);
    _myMark->SetActive(user.UserSeq == NetDataManager::PlayerData().UserSeq);
}

void PopChatRoom_ChatMenuUser::OnClickProfile() {
    ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/true);
    if (Ref<PopCharacterInfo> popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(_userSeq);
}
