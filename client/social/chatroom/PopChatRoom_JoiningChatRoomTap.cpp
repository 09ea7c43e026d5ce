#include "client/social/chatroom/PopChatRoom_JoiningChatRoomTap.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopChatRoom_JoiningChatRoomTap::ProfileData, _rootObject, _userProfileUIList)
DESCRIBE(PopChatRoom_JoiningChatRoomTap, _nickNameText, _profileData, _nobodyObject, _favoriteMark)

UserChatRoomInfoPtr PopChatRoom_JoiningChatRoomTap::Room() const {
    return NetDataManager::ChatNetData().FindUserChatRoomInfo(ChatRoomSeq());
}

void PopChatRoom_JoiningChatRoomTap::SetTabUI(const ChatRoomInfo&) {
    UserChatRoomInfoPtr room = Room();
    if (!room) return;
    SetNickName();
    SetProfile();
    if (room->RecentMessageInfo()) PushChat(*room->RecentMessageInfo());
    _favoriteMark->SetActive(room->IsFavorite());
}

void PopChatRoom_JoiningChatRoomTap::SetNickName() {
    if (UserChatRoomInfoPtr room = Room()) _nickNameText->SetText(ChatUtility::GetRoomTitle(*room));
}

void PopChatRoom_JoiningChatRoomTap::SetProfile() {
    for (const ProfileData& group : _profileData) group._rootObject->SetActive(false);
    UserChatRoomInfoPtr room = Room();
    std::vector<Messages::ChatUser> others;
    if (room && !room->LastedUserData()) others = room->GetOtherUserList();
    _nobodyObject->SetActive(others.empty());
    if (others.empty() || _profileData.empty()) return;
    const ProfileData& group = _profileData[std::min(others.size(), _profileData.size()) - 1];
    group._rootObject->SetActive(true);
    for (size_t i = 0; i < std::min(others.size(), group._userProfileUIList.size()); ++i) {
        const Messages::ChatUserData& user = others[i].Data;
        group._userProfileUIList[i]->SetProfile(user.Profile, user.UserSeq, user.Gender,
                                                /*useFrame=*/true, /*useLevel=*/true, user.Level);
    }
}
