#pragma once

#include "client/social/chatroom/PopChatRoom_ChatRoomTap.h"

class UserChatRoomInfo;
class UserProfileUI;

// A private room, with the faces of its people.
class PopChatRoom_JoiningChatRoomTap : public PopChatRoom_ChatRoomTap {
    COMPONENT(PopChatRoom_JoiningChatRoomTap, PopChatRoom_ChatRoomTap)
public:
    // Places for the faces of so many others: the first for one, the last for as many as there are or more.
    struct ProfileData {
        RECORD(ProfileData)
        Ref<SceneObject> _rootObject;
        std::vector<Ref<UserProfileUI>> _userProfileUIList;
    };

    void SetProfile();
    void SetNickName();

protected:
    void SetTabUI(const ChatRoomInfo& chatRoomInfo) override;

private:
    std::shared_ptr<UserChatRoomInfo> Room() const;

    Ref<TextLabel> _nickNameText; // the name of the room
    std::vector<ProfileData> _profileData;
    Ref<SceneObject> _nobodyObject; // in their place, where nobody is left
    Ref<SceneObject> _favoriteMark;
};
