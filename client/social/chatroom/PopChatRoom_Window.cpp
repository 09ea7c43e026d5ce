#include "client/social/chatroom/PopChatRoom_Window.h"

#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chat/UserChatRoomInfo.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_ChatListTap.h"
#include "client/social/chatroom/popChatRoom_ChatRoom.h"
#include "client/social/friends/InviteUserData.h"
#include "client/social/friends/PopChatRoom_FriendUI.h"

DESCRIBE(PopChatRoom_Window, _uiGroup, _chatRoom, _friendUI, _listWidth, OnClickReturnChatRoom)

static PopChatRoom_ChatListTap& RoomList() { return ChatManager::Instance()->PopChatRoom()->ChatListTap(); }

void PopChatRoom_Window::OpenUI(int64_t initChatRoomSeq, Action<void()> onCompletePacket) {
    _uiGroup->SetActive(true);
    OpenChatRoomUI(initChatRoomSeq, std::move(onCompletePacket));
}

void PopChatRoom_Window::OpenChatRoomUI(int64_t initChatRoomSeq, Action<void()> onCompletePacket) {
    _friendUI->CloseUI();
    _chatRoom->OpenUI(initChatRoomSeq, std::move(onCompletePacket));
    if (RoomList().IsOpen()) RoomList().OpenUI(initChatRoomSeq);
}

int64_t PopChatRoom_Window::CurrentChatRoomSeq() const { return _chatRoom->CurrentChatRoomSeq(); }
bool PopChatRoom_Window::IsSeen(int64_t chatRoomSeq) const {
    const bool isBelowList = ChatManager::Instance()->IsPortrait() && RoomList().IsOpen();
    return _chatRoom->IsOpen() && CurrentChatRoomSeq() == chatRoomSeq && !isBelowList;
}

void PopChatRoom_Window::CloseUI() {
    _uiGroup->SetActive(false);
    _friendUI->CloseUI();
    _chatRoom->CloseUI();
}

void PopChatRoom_Window::OpenFriendUI(FriendUIType friendUIType) {
    _chatRoom->CloseUI();
    _friendUI->OpenUI(friendUIType);
}

void PopChatRoom_Window::OpenPrivateChat(const InviteUserData& user) {
    for (const UserChatRoomInfoPtr& room : NetDataManager::ChatNetData().GetUserChatRoomInfo()) {
        const std::vector<Messages::ChatUser> others = room->GetOtherUserList();
        if (others.size() == 1 && others.front().Data.UserSeq == user.UserSeq)
            return OpenChatRoomUI(room->ChatRoomSeq(), nullptr);
    }
    OpenTempChatRoom({user});
}

void PopChatRoom_Window::OpenTempChatRoom(const std::vector<InviteUserData>& inviteList) {
    _friendUI->CloseUI();
    NetDataManager::ChatNetData().RemoveChatRoom(ChatUtility::TEMP_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/true);
    RoomList().AddUserChatRoom(inviteList);
    _chatRoom->OpenUI(ChatUtility::TEMP_CHAT_ROOM_SEQ, nullptr);
}

void PopChatRoom_Window::RefreshUI(int64_t chatRoomSeq) {
    if (_friendUI->IsOpen())
        _chatRoom->SetCurrentChatRoomSeq(chatRoomSeq);
    else
        _chatRoom->OpenUI(chatRoomSeq, nullptr);
}

void PopChatRoom_Window::OnClickReturnChatRoom() {
    const ChatNetData& chat = NetDataManager::ChatNetData();
    const int64_t before = CurrentChatRoomSeq(); // it may have gone meanwhile
    OpenChatRoomUI(chat.HasChatRoom(before) ? before : chat.WorldChatRoomSeq(), nullptr);
}

void PopChatRoom_Window::RefreshNotchBG(bool isOpen) {
    const bool isBeside = isOpen && !ChatManager::Instance()->IsPortrait();
    RectTransform& rect = *_uiGroup->GetComponent<RectTransform>();
    rect.SetOffsetMin({isBeside ? _listWidth : 0, rect.OffsetMin().y});
}
void PopChatRoom_Window::RefreshSendButton() { _chatRoom->RefreshSendButton(); }
void PopChatRoom_Window::PushChat(const std::shared_ptr<ChatMessageInfo>& info) { _chatRoom->PushChat(info); }
