#pragma once

#include "client/base/CommonBehaviour.h"

class ChatMessageInfo;
class PopChatRoom_FriendUI;
class popChatRoom_ChatRoom;
enum class FriendUIType : int;
struct InviteUserData;

// Shows a room of the large chat, or the player's friends in its place.
class PopChatRoom_Window : public CommonBehaviour {
    COMPONENT(PopChatRoom_Window, CommonBehaviour)
public:
    // The action is called when the room is seen.
    void OpenUI(int64_t initChatRoomSeq, Action<void()> onCompletePacket);
    void OpenChatRoomUI(int64_t initChatRoomSeq, Action<void()> onCompletePacket);
    void CloseUI();
    int64_t CurrentChatRoomSeq() const;     // the room that is open, or lies below the friends
    bool IsSeen(int64_t chatRoomSeq) const; // neither the friends nor the list of rooms lie over it
    void OpenFriendUI(FriendUIType friendUIType);
    void OpenPrivateChat(const InviteUserData& user); // the room that the two have already, or a new one
    // A private room with these people, which the server makes with the player's first message.
    void OpenTempChatRoom(const std::vector<InviteUserData>& inviteList);
    void RefreshUI(int64_t chatRoomSeq);
    void OnClickReturnChatRoom(); // from the friends

    void RefreshNotchBG(bool isOpen); // whether the list of rooms is seen beside it
    void RefreshSendButton();         // an emoticon was chosen, or none
    void PushChat(const std::shared_ptr<ChatMessageInfo>& info);

private:
    Ref<SceneObject> _uiGroup;
    Ref<popChatRoom_ChatRoom> _chatRoom;
    Ref<PopChatRoom_FriendUI> _friendUI;
    float _listWidth = 400; // of the list of rooms, which it makes room for
};
