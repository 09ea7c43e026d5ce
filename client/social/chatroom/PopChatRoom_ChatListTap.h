#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/net/IPacketCallbackBase.h"
#include "engine/core/Subscriptions.h"
#include "protocol/Enums.h"

class ChatMessageInfo;
class PopChatRoom_ChatRoomTap;
class PopChatRoom_GlobalChatRoomTap;
class PopChatRoom_JoiningChatRoomTap;
enum class FriendUIType : int;
struct InviteUserData;

// The rooms in which the player can talk: first the world and the like, then his private ones with the favourites on
// top.
class PopChatRoom_ChatListTap : public CommonBehaviour, public IPacketCallbackBase {
    COMPONENT(PopChatRoom_ChatListTap, CommonBehaviour)
    PACKET_CALLBACK(FRIENDSHIPS_MINOR::NTFAcceptFriendRequest)
public:
    void OpenUI(int64_t initChatRoomSeq);
    void CloseUI();
    bool IsOpen() const;
    void InitializeChatTap(int64_t openChatRoomSeq); // shows the rooms as they are now
    void SetFocus(int64_t chatRoomSeq);              // the room that is open

    void PushChat(const ChatMessageInfo& info);
    // A private room with these people, which the server makes with the player's first message.
    void AddUserChatRoom(const std::vector<InviteUserData>& inviteList);
    void ReturnChatRoom(); // the friends have been closed

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void RefreshGlobalTaps();
    void RefreshJoiningTaps();
    PopChatRoom_ChatRoomTap* FindTap(int64_t chatRoomSeq) const;
    PopChatRoom_JoiningChatRoomTap* FindJoiningTap(int64_t chatRoomSeq) const;
    void SetFriendAlertUI();
    void GiveWay(); // to what was chosen in it
    void OnClickTapCallback(int64_t chatRoomSeq);

    void OpenFriends(FriendUIType friendUIType);
    void OnClickCreateChat();
    void OnClickFriend();
    void OnClickSwitchWidthHeight();

    void Event_RemoveChatRoom(int64_t chatRoomSeq);
    void Event_ChangedRooms();
    void Event_ClearGameChatRoom();
    void Event_ChatUserChanged(int64_t chatRoomSeq);
    void Event_ChangeChatRoomTitle(int64_t chatRoomSeq, const std::string&) { Event_ChatUserChanged(chatRoomSeq); }
    void Event_FriendRequestAlert(bool isActive);

    Ref<SceneObject> _uiGroup;
    Ref<SceneObject> _createChatMark;                                       // while friends are picked for a new room
    std::vector<Ref<PopChatRoom_GlobalChatRoomTap>> _globalChatRoomTapList; // one for each kind of room
    Ref<SceneObject> _joiningChatTapContent;
    Ref<PopChatRoom_JoiningChatRoomTap> _joiningChatTapOrigin; // is copied for each private room
    Ref<SceneObject> _friendAlert;
    Ref<SceneObject> _outsideObject; // upright the list lies over the room, and closes when that is touched

    std::vector<Ref<PopChatRoom_JoiningChatRoomTap>> _joiningChatRoomTapList; // as they are seen
    Subscriptions _events;
};
