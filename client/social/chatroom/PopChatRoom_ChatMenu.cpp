#include "client/social/chatroom/PopChatRoom_ChatMenu.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/PopChatRoom_ChatMenuUser.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/friends/FriendUI_TapData.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopChatRoom_ChatMenu, _uiGroup, _chatUserNumText, _chatMenuUser, _chatMenuUserParent, _favoriteButton,
         _favoriteOn, _favoriteOff, _userInviteButtonObject, OnClickChatInvite, OnClickFavoriteChat, OnClickChatExit,
         OnClickClose)

void PopChatRoom_ChatMenu::OpenUI(int64_t chatRoomSeq) {
    CloseUI();
    _currentChatRoomSeq = chatRoomSeq;
    _uiGroup->SetActive(true);
    _userInviteButtonObject->SetActive(chatRoomSeq != ChatUtility::TEMP_CHAT_ROOM_SEQ);
    SetUI();
    _events.Add(ChatEvents::OnLeaveChatRoomUser, this, &PopChatRoom_ChatMenu::SetUI);
    _events.Add(ChatEvents::OnEnterChatRoomUser, this, &PopChatRoom_ChatMenu::SetUI);
    _events.Add(ChatEvents::OnChatUserChanged, this, &PopChatRoom_ChatMenu::SetUI);
    _events.Add(ChatEvents::OnSetFavoriteChatRoom, this, &PopChatRoom_ChatMenu::Event_SetFavoriteChatRoom);
}

void PopChatRoom_ChatMenu::CloseUI() {
    _events.Clear();
    _uiGroup->SetActive(false);
}

bool PopChatRoom_ChatMenu::IsOpen() const { return _uiGroup->IsActive(); }

void PopChatRoom_ChatMenu::OnDisabled() {
    CloseUI();
    CommonBehaviour::OnDisabled();
}

static std::vector<Messages::ChatUser> MeFirst(std::vector<Messages::ChatUser> users) {
    std::ranges::stable_partition(users, [](const Messages::ChatUser& user) {
        return user.Data.UserSeq == NetDataManager::PlayerData().UserSeq;
    });
    return users;
}

void PopChatRoom_ChatMenu::SetUI() {
    UserChatRoomInfoPtr room = NetDataManager::ChatNetData().FindUserChatRoomInfo(_currentChatRoomSeq);
    const std::vector<Messages::ChatUser> users =
        room ? MeFirst(room->GetUserList()) : std::vector<Messages::ChatUser>();
    while (_chatMenuUserList.size() < users.size())
        _chatMenuUserList.push_back(Instantiate(_chatMenuUser, _chatMenuUserParent.Get()));
    for (size_t i = 0; i < _chatMenuUserList.size(); ++i) {
        _chatMenuUserList[i]->GetObject().SetActive(i < users.size());
        if (i < users.size()) _chatMenuUserList[i]->Initialize(users[i].Data);
    }
    _chatUserNumText->SetText(LanguageUtility::GetDescriptionFormat("chat_user_menu_pop_userlist", users.size()));
    SetFavoriteUI(room && room->IsFavorite());
}

// A room that the server doesn't know yet can't be one.
void PopChatRoom_ChatMenu::SetFavoriteUI(bool isFavorite) {
    _isFavorite = isFavorite;
    _favoriteButton->SetInteractable(_currentChatRoomSeq != ChatUtility::TEMP_CHAT_ROOM_SEQ);
    _favoriteOn->SetActive(isFavorite);
    _favoriteOff->SetActive(!isFavorite);
}

void PopChatRoom_ChatMenu::Event_SetFavoriteChatRoom(int64_t chatRoomSeq, bool isFavorite) {
    if (chatRoomSeq == _currentChatRoomSeq) SetFavoriteUI(isFavorite);
}

void PopChatRoom_ChatMenu::OnClickChatInvite() {
    GetComponentInParent<PopChatRoom_Window>()->OpenFriendUI(FriendUIType::ChatInvite);
}

void PopChatRoom_ChatMenu::OnClickFavoriteChat() {
    if (ChatUtility::CheckConnection())
        PacketManager::GetPacketProc<ChatPacket>().RequestSetFavoriteChatRoom(_currentChatRoomSeq, !_isFavorite);
}

void PopChatRoom_ChatMenu::OnClickChatExit() {
    ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/true);
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("chat_room_exit_des"),
                                               {this, &PopChatRoom_ChatMenu::Leave});
}

void PopChatRoom_ChatMenu::Leave() {
    if (_currentChatRoomSeq == ChatUtility::TEMP_CHAT_ROOM_SEQ)
        NetDataManager::ChatNetData().RemoveChatRoom(_currentChatRoomSeq, /*isSendRemoveEvent=*/true);
    else if (ChatUtility::CheckConnection())
        PacketManager::GetPacketProc<ChatPacket>().RequestLeaveChatRoom(_currentChatRoomSeq);
    CloseUI();
}
