#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Subscriptions.h"

class PopChatRoom_ChatMenuUser;
class Selectable;
class TextLabel;

// Who is in a private room, and what can be done with it.
class PopChatRoom_ChatMenu : public CommonBehaviour {
    COMPONENT(PopChatRoom_ChatMenu, CommonBehaviour)
public:
    void OpenUI(int64_t chatRoomSeq);
    void CloseUI();
    bool IsOpen() const;

protected:
    void OnDisabled() override;

private:
    void SetUI();
    void SetFavoriteUI(bool isFavorite);
    void Leave();
    void OnClickChatInvite();
    void OnClickFavoriteChat();
    void OnClickChatExit();
    void OnClickClose() { CloseUI(); }
    void Event_SetFavoriteChatRoom(int64_t chatRoomSeq, bool isFavorite);

    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _chatUserNumText;
    Ref<PopChatRoom_ChatMenuUser> _chatMenuUser; // is copied for each of them
    Ref<SceneObject> _chatMenuUserParent;
    Ref<Selectable> _favoriteButton;
    Ref<SceneObject> _favoriteOn, _favoriteOff;
    Ref<SceneObject> _userInviteButtonObject;

    int64_t _currentChatRoomSeq = 0;
    std::vector<Ref<PopChatRoom_ChatMenuUser>> _chatMenuUserList; // the player first; those left over are hidden
    bool _isFavorite = false;
    Subscriptions _events;
};
