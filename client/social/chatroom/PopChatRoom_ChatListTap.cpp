#include "client/social/chatroom/PopChatRoom_ChatListTap.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_GlobalChatRoomTap.h"
#include "client/social/chatroom/PopChatRoom_JoiningChatRoomTap.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/InviteUserData.h"
#include "client/social/friends/PopChatRoom_FriendUI.h"

using namespace Messages;

DESCRIBE(PopChatRoom_ChatListTap, _uiGroup, _createChatMark, _globalChatRoomTapList, _joiningChatTapContent,
         _joiningChatTapOrigin, _friendAlert, _outsideObject, CloseUI, OnClickCreateChat, OnClickFriend,
         OnClickSwitchWidthHeight)

static ChatNetData& Store() { return NetDataManager::ChatNetData(); }
static PopChatRoom_Window& ChatWindow() { return ChatManager::Instance()->PopChatRoom()->ChatRoomWindow(); }

void PopChatRoom_ChatListTap::OnEnabled() {
    CommonBehaviour::OnEnabled();
    using Self = PopChatRoom_ChatListTap;
    _events.Add(ChatEvents::OnRemoveChatRoom, this, &Self::Event_RemoveChatRoom);
    _events.Add(ChatEvents::OnReplaceChatRoom, this, &Self::RefreshGlobalTaps);
    _events.Add(ChatEvents::OnClearGameChatRoom, this, &Self::Event_ClearGameChatRoom);
    _events.Add(ChatEvents::OnInviteChatRoom, this, &Self::Event_ChangedRooms);
    _events.Add(ChatEvents::OnEnterChatRoomUser, this, &Self::Event_ChangedRooms);
    _events.Add(ChatEvents::OnSetFavoriteChatRoom, this, &Self::Event_ChangedRooms);
    _events.Add(ChatEvents::OnChatUserChanged, this, &Self::Event_ChatUserChanged);
    _events.Add(ChatEvents::OnFriendRequestAlert, this, &Self::Event_FriendRequestAlert);
    _events.Add(ChatEvents::OnChangeChatRoomTitle, this, &Self::Event_ChangeChatRoomTitle);
    _events.Add(ChatEvents::OnReloadedTapTitle, this, &Self::Event_ChatUserChanged);
}

void PopChatRoom_ChatListTap::OnDisabled() {
    _events.Clear();
    CommonBehaviour::OnDisabled();
}

bool PopChatRoom_ChatListTap::IsOpen() const { return _uiGroup->IsActiveSelf(); }

// Upright there is no room beside the list.
void PopChatRoom_ChatListTap::GiveWay() {
    if (ChatManager::Instance()->IsPortrait()) CloseUI();
}

void PopChatRoom_ChatListTap::OpenUI(int64_t initChatRoomSeq) {
    _uiGroup->SetActive(true);
    _outsideObject->SetActive(ChatManager::Instance()->IsPortrait());
    ChatWindow().RefreshNotchBG(/*isOpen=*/true);
    InitializeChatTap(initChatRoomSeq);
    SetFriendAlertUI();
    AddPacketBaseCallback();
}

void PopChatRoom_ChatListTap::CloseUI() {
    _uiGroup->SetActive(false);
    ChatWindow().RefreshNotchBG(/*isOpen=*/false);
    RemovePacketBaseCallback();
}

void PopChatRoom_ChatListTap::InitializeChatTap(int64_t openChatRoomSeq) {
    if (!Store().HasChatRoom(openChatRoomSeq)) {
        openChatRoomSeq = Store().WorldChatRoomSeq();
        if (openChatRoomSeq != 0) ChatManager::Instance()->PopChatRoom()->OpenPop(openChatRoomSeq);
    }
    RefreshGlobalTaps();
    RefreshJoiningTaps();
    SetFocus(openChatRoomSeq);
}

// The room of a dance is only seen while the player is there, whichever room he looks at.
static bool IsSeen(const ChatRoomInfo& room, int64_t focused) {
    auto* dance =
        room.ChatRoomType() == ChatRoomType::GameRoom ? dynamic_cast<const UserChatRoomInfo*>(&room) : nullptr;
    return !dance || !dance->GetUserList().empty() || focused == room.ChatRoomSeq();
}

void PopChatRoom_ChatListTap::RefreshGlobalTaps() {
    for (const Ref<PopChatRoom_GlobalChatRoomTap>& tap : _globalChatRoomTapList) {
        ChatRoomInfoPtr room = Store().GetChatRoomInfo(tap->ChatRoomType());
        tap->GetObject().SetActive(room && IsSeen(*room, ChatWindow().CurrentChatRoomSeq()));
        if (room) tap->Initialize(*room, {this, &PopChatRoom_ChatListTap::OnClickTapCallback});
    }
}

void PopChatRoom_ChatListTap::RefreshJoiningTaps() {
    for (const Ref<PopChatRoom_JoiningChatRoomTap>& tap : _joiningChatRoomTapList) DestroyNow(tap->GetObject());
    _joiningChatRoomTapList.clear();
    for (const UserChatRoomInfoPtr& room : Store().GetUserChatRoomInfo()) {
        Ref<PopChatRoom_JoiningChatRoomTap> tap = Instantiate(_joiningChatTapOrigin, _joiningChatTapContent.Get());
        tap->GetObject().SetActive(true);
        tap->Initialize(*room, {this, &PopChatRoom_ChatListTap::OnClickTapCallback});
        _joiningChatRoomTapList.push_back(tap);
    }
}

void PopChatRoom_ChatListTap::SetFocus(int64_t chatRoomSeq) {
    for (const auto& tap : _globalChatRoomTapList) tap->OnOffTap(tap->ChatRoomSeq() == chatRoomSeq);
    for (const auto& tap : _joiningChatRoomTapList) tap->OnOffTap(tap->ChatRoomSeq() == chatRoomSeq);
}

PopChatRoom_JoiningChatRoomTap* PopChatRoom_ChatListTap::FindJoiningTap(int64_t chatRoomSeq) const {
    auto found =
        std::ranges::find(_joiningChatRoomTapList, chatRoomSeq, [](const auto& tap) { return tap->ChatRoomSeq(); });
    return found == _joiningChatRoomTapList.end() ? nullptr : found->Get();
}

PopChatRoom_ChatRoomTap* PopChatRoom_ChatListTap::FindTap(int64_t chatRoomSeq) const {
    auto found =
        std::ranges::find(_globalChatRoomTapList, chatRoomSeq, [](const auto& tap) { return tap->ChatRoomSeq(); });
    if (found != _globalChatRoomTapList.end()) return found->Get();
    return FindJoiningTap(chatRoomSeq);
}

void PopChatRoom_ChatListTap::OnClickTapCallback(int64_t chatRoomSeq) {
    SetFocus(chatRoomSeq);
    GiveWay();
    ChatWindow().OpenUI(chatRoomSeq, {ChatManager::Instance().Get(),
                                      [chatRoomSeq] { ChatManager::Instance()->SetCurrentMiniChat(chatRoomSeq); }});
}

void PopChatRoom_ChatListTap::PushChat(const ChatMessageInfo& info) {
    if (PopChatRoom_ChatRoomTap* tap = IsOpen() ? FindTap(info.ChatRoomSeq()) : nullptr) tap->PushChat(info);
}

// The player stands last among its people.
static std::vector<ChatUser> WithPlayer(const std::vector<InviteUserData>& inviteList) {
    std::vector<ChatUser> users;
    for (const InviteUserData& user : inviteList)
        users.push_back({.Data = {.UserSeq = user.UserSeq,
                                  .Name = user.NickName,
                                  .Gender = user.GenderType,
                                  .Profile = user.ProfileInfo,
                                  .Level = user.Level}});
    const PlayerInfo& me = NetDataManager::PlayerData();
    users.push_back({.Data = {.UserSeq = me.UserSeq,
                              .Name = me.NickName,
                              .Gender = me.Gender,
                              .Profile = me.ProfileInfo,
                              .Level = me.Level}});
    return users;
}

void PopChatRoom_ChatListTap::AddUserChatRoom(const std::vector<InviteUserData>& inviteList) {
    if (UserChatRoomInfoPtr room = Store().GetTempChatRoomInfo()) {
        room->SetUserList(WithPlayer(inviteList));
    } else {
        UserChatRoom record;
        record.ChatRoomSeq = ChatUtility::TEMP_CHAT_ROOM_SEQ;
        record.Type = ChatRoomType::UserChat;
        record.Users = WithPlayer(inviteList);
        std::vector<ChatMessage> messages;
        if (auto row = ChatUtility::GetSystemMessageTableData(ChatSystemType::send_chat)) {
            std::string names;
            for (const InviteUserData& user : inviteList) names += (names.empty() ? "" : ",") + user.NickName;
            record.RecentMessage =
                ChatUtility::CreateSystemMessage(row->ChatMessageColorIndex, row->LanguageKey, names);
            messages.push_back(record.RecentMessage);
        }
        Store().InitializeChatRoom(record, messages, /*isTempChatRoom=*/true);
    }
    if (IsOpen()) InitializeChatTap(ChatUtility::TEMP_CHAT_ROOM_SEQ);
}

void PopChatRoom_ChatListTap::ReturnChatRoom() { _createChatMark->SetActive(false); }

void PopChatRoom_ChatListTap::SetFriendAlertUI() {
    const PlayerInfo& me = NetDataManager::PlayerData();
    const auto& asked = NetDataManager::FriendNetData().FriendResponseList;
    _friendAlert->SetActive(std::ranges::any_of(asked, [&](const auto& user) { return !me.IsBlockUser(user.first); }));
}
void PopChatRoom_ChatListTap::Event_FriendRequestAlert(bool isActive) { _friendAlert->SetActive(isActive); }
void PopChatRoom_ChatListTap::PacketResultCallback(PacketHeader, int result) {
    if (Succeeded(result)) SetFriendAlertUI();
}

void PopChatRoom_ChatListTap::OpenFriends(FriendUIType friendUIType) {
    GiveWay();
    ChatWindow().OpenFriendUI(friendUIType);
    _createChatMark->SetActive(friendUIType == FriendUIType::CreateChatRoom);
}
void PopChatRoom_ChatListTap::OnClickCreateChat() { OpenFriends(FriendUIType::CreateChatRoom); }
void PopChatRoom_ChatListTap::OnClickFriend() { OpenFriends(FriendUIType::Friend); }
void PopChatRoom_ChatListTap::OnClickSwitchWidthHeight() {
    ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/false);
}

void PopChatRoom_ChatListTap::Event_ChangedRooms() { InitializeChatTap(ChatWindow().CurrentChatRoomSeq()); }

// Whoever was in the room goes on in the world.
void PopChatRoom_ChatListTap::Event_RemoveChatRoom(int64_t chatRoomSeq) {
    const int64_t current = ChatWindow().CurrentChatRoomSeq();
    InitializeChatTap(chatRoomSeq == current ? Store().WorldChatRoomSeq() : current);
}

void PopChatRoom_ChatListTap::Event_ClearGameChatRoom() {
    RefreshGlobalTaps();
    if (PopChatRoom_ChatRoomTap* dance = FindTap(ChatUtility::GAME_CHAT_ROOM_SEQ)) dance->GetObject().SetActive(false);
}

void PopChatRoom_ChatListTap::Event_ChatUserChanged(int64_t chatRoomSeq) {
    PopChatRoom_JoiningChatRoomTap* tap = FindJoiningTap(chatRoomSeq);
    if (!tap) return;
    tap->SetProfile();
    tap->SetNickName();
}
