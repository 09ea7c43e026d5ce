#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/social/friends/FriendUI_TapData.h"

class CommonToggle;
class Graphic;
class Image;
class PopChatRoom_FriendUI;
class TextLabel;
class UserProfileUI;

// Somebody among the friends, or who may become one.
class FriendUI_ScrollItem : public CommonBehaviour {
    COMPONENT(FriendUI_ScrollItem, CommonBehaviour)
public:
    void InitializeScrollItem(const Messages::UserSimpleInfo& user, FriendUIScrollGroupType group);
    void Refresh(); // his marks, which follow what the player is about to do

private:
    PopChatRoom_FriendUI& Panel() const;
    void OnClickRow(); // his profile; while friends are being deleted, whether he is one of them
    void OnClickCreateChat();
    void OnClickFavorite();
    void OnClickRefuse();
    void OnClickAccept();
    void OnClickFriendRequest();
    void OnClickCheck();

    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _gradeImage;
    Ref<TextLabel> _nickNameText, _accessTimeText;
    Ref<SceneObject> _accessTimeOn, _accessTimeOff;
    Ref<SceneObject> _friendGroup, _requestGroup, _searchGroup; // the buttons
    Ref<SceneObject> _favoriteFriendOn, _favoriteFriendOff;
    Ref<SceneObject> _sendFriendRequest, _alreadyFriendRequest;
    Ref<SceneObject> _checkBox, _checkMark;
    Ref<SceneObject> _alreadyInviteBg; // he is in the chat already
    Ref<SceneObject> _deleteGroup, _deleteMark;

    Messages::UserSimpleInfo _user;
    FriendUIScrollGroupType _group{};
};
