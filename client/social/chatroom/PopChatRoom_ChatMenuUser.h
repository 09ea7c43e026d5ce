#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Chat.h"

class TextLabel;
class UserProfileUI;

// Somebody who is in the room.
class PopChatRoom_ChatMenuUser : public CommonBehaviour {
    COMPONENT(PopChatRoom_ChatMenuUser, CommonBehaviour)
public:
    void Initialize(const Messages::ChatUserData& user);

private:
    void OnClickProfile();

    Ref<UserProfileUI> _userProfileUI;
    Ref<TextLabel> _nickNameText;
    Ref<SceneObject> _myMark; // it is the player himself
    int64_t _userSeq = 0;
};
