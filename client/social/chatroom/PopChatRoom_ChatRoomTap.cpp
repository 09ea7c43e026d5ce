#include "client/social/chatroom/PopChatRoom_ChatRoomTap.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatEvents.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopChatRoom_ChatRoomTap, _bgObj, _messageText, _messageTimeText, _alertObject, _alertNumText,
         OnClickChatRoomTap)

void PopChatRoom_ChatRoomTap::OnEnabled() {
    CommonBehaviour::OnEnabled();
    _events.Add(ChatEvents::OnUpdateUnreadChat, this, &PopChatRoom_ChatRoomTap::SetUnreadChat);
    _events.Add(ChatEvents::OnLeaveChatRoomUser, this, &PopChatRoom_ChatRoomTap::Event_LeaveChatRoomUser);
}

void PopChatRoom_ChatRoomTap::OnDisabled() {
    _events.Clear();
    CommonBehaviour::OnDisabled();
}

void PopChatRoom_ChatRoomTap::Initialize(const ChatRoomInfo& chatRoomInfo, Action<void(int64_t)> onClickTapCallback) {
    _chatRoomSeq = chatRoomInfo.ChatRoomSeq();
    _onClickTapCallback = std::move(onClickTapCallback);
    for (const Ref<TextLabel>& line : {_messageText, _messageTimeText}) line->SetText("");
    SetTabUI(chatRoomInfo);
    SetUnreadChat();
}

void PopChatRoom_ChatRoomTap::PushChat(const ChatMessageInfo& info) {
    _messageText->SetText(ChatUtility::IsBlocked(info) ? LanguageUtility::GetDescription("chat_talk_msg_unblock")
                                                       : LineOf(info));
    const std::string day = info.MessageDay();
    _messageTimeText->SetText(day.empty() ? info.MessageTime() : day);
}

std::string PopChatRoom_ChatRoomTap::LineOf(const ChatMessageInfo& info) const {
    return ChatUtility::GetTapMessage(info);
}

void PopChatRoom_ChatRoomTap::OnOffTap(bool isOn) {
    _isFocusTap = isOn;
    _bgObj->SetActive(isOn);
    if (ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(_chatRoomSeq); isOn && room)
        room->ClearUnreadCount();
    SetUnreadChat();
}

void PopChatRoom_ChatRoomTap::SetUnreadChat() {
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(_chatRoomSeq);
    const int unread = room && room->IsAlert() && !_isFocusTap ? room->UnreadCount() : 0;
    _alertObject->SetActive(unread > 0);
    _alertNumText->SetText(std::to_string(std::min(unread, ChatUtility::CHAT_ALERT_MAX_COUNT)));
}

void PopChatRoom_ChatRoomTap::Event_LeaveChatRoomUser() {
    if (ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(_chatRoomSeq)) SetTabUI(*room);
}

// A room that was chosen, but couldn't be opened, can be tried again.
void PopChatRoom_ChatRoomTap::OnClickChatRoomTap() {
    if (_isFocusTap && ChatManager::Instance()->PopChatRoom()->ChatRoomWindow().IsSeen(_chatRoomSeq)) return;
    if (!IsUsable())
        return SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_chat_ingame_world"));
    _onClickTapCallback(_chatRoomSeq);
}
