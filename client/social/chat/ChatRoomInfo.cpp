/*
 * Holds the messages of one room, oldest first, with its unread count and its bell. Server
 * messages pass through Convert and enter the list by one of three ways: a new one at the end, the
 * initial ones in the given order, or a page of older ones at the front. Only a new one raises the
 * counters. Changes that matter to the unread display raise ChatEvents::OnUpdateUnreadChat, and
 * the bell and the last seen message go to OffLineDataManager::ChatRoomData.
 */
#include "client/social/chat/ChatRoomInfo.h"

#include "client/social/chat/ChatEvents.h"
#include "client/social/chat/ChatRoomData.h"
#include "client/social/chat/ChatSystemMessageInfo.h"
#include "client/social/chat/ChatUserMessageInfo.h"
#include "client/social/chat/ChatUtility.h"
#include "client/storage/local/OffLineDataManager.h"

using namespace Messages;

ChatRoomInfo::ChatRoomInfo(const ChatRoom& chatRoom)
    : _chatRoomType(chatRoom.Type), _chatRoomSeq(chatRoom.ChatRoomSeq), _chatRoomTitleName(chatRoom.Name) {}

std::vector<ChatMessageInfoPtr> ChatRoomInfo::ChatMessageInfoList() const {
    return ChatUtility::CheckBlockUserChat(_chatMessageInfoList);
}

ChatMessageInfoPtr ChatRoomInfo::NewestMessageInfo() const {
    // Searches from the end and stops at the first message that isn't blocked, without building
    // the filtered list.
    auto newest = std::find_if(_chatMessageInfoList.rbegin(), _chatMessageInfoList.rend(),
                               [](const ChatMessageInfoPtr& message) { return !ChatUtility::IsBlocked(*message); });
    return newest == _chatMessageInfoList.rend() ? nullptr : *newest;
}

ChatMessageInfoPtr ChatRoomInfo::Convert(const ChatMessage& message) const {
    return ChatUtility::ConvertMessageInfo(_chatRoomSeq, message, Users());
}

ChatMessageInfoPtr ChatRoomInfo::AddChatRoomMessage(const ChatMessage& message) {
    ChatMessageInfoPtr info = Convert(message);
    // A message that can't be converted changes neither the list nor the counters.
    if (!info) return nullptr;
    // A system message can name a user who left. He is kept here so that ChatSender::InviteBack
    // can invite him with the next message.
    if (auto* said = dynamic_cast<ChatMessageInfo_SystemTextKeyValue*>(info.get()); said && said->LastedUserData())
        _lastedUserData = said->LastedUserData();
    _chatMessageInfoList.push_back(info);
    ++_totalChatCount;
    IncreaseUnreadCount();
    return info;
}

void ChatRoomInfo::AddInitialMessages(std::span<const ChatMessage> messages) {
    for (const ChatMessage& message : messages)
        if (ChatMessageInfoPtr info = Convert(message)) _chatMessageInfoList.push_back(std::move(info));
}

// The page comes newest first, while the list runs oldest first. With 41 and 42 in the list, a
// page of 42, 41, 40, 39 loses 42 and 41, and the reversed insert gives 39, 40, 41, 42.
void ChatRoomInfo::AddPreviousMessageInfo(std::span<const ChatMessage> newestFirst, bool isAvailableNext) {
    // What was said while the page was on its way may have come by itself before it.
    const int64_t oldest = _chatMessageInfoList.empty() ? 0 : _chatMessageInfoList.front()->MessageSeq();
    std::vector<ChatMessageInfoPtr> older;
    for (const ChatMessage& message : newestFirst) {
        if (oldest > 0 && message.MessageSeq >= oldest) continue;
        if (ChatMessageInfoPtr info = Convert(message)) older.push_back(std::move(info));
    }
    _chatMessageInfoList.insert(_chatMessageInfoList.begin(), older.rbegin(), older.rend());
    _isAvailableNext = isAvailableNext;
}

void ChatRoomInfo::SetUnreadCount(int count) {
    _unreadCount = count;
    ChatEvents::OnUpdateUnreadChat();
}

void ChatRoomInfo::IncreaseUnreadCount() {
    ++_unreadCount;
    // The count grows even with the bell off, so it is right when the bell is turned on later.
    if (_isAlert) ChatEvents::OnUpdateUnreadChat();
}

void ChatRoomInfo::ClearUnreadCount() {
    _unreadCount = 0;
    // For the World and the GameRoom the last seen message isn't stored. With an empty list the
    // stored one stays as it was.
    const bool lasts = _chatRoomType != ::ChatRoomType::World && _chatRoomType != ::ChatRoomType::GameRoom;
    if (lasts && !_chatMessageInfoList.empty())
        OffLineDataManager::ChatRoomData.SetUnreadChatMessageSeq(_chatRoomSeq,
                                                                 _chatMessageInfoList.back()->MessageSeq());
}

void ChatRoomInfo::SetAlert(bool isAlert, bool isOffLineDataSave) {
    // The exchange stores the new value and yields the old one, so the event is raised only on a
    // real change.
    const bool isNew = std::exchange(_isAlert, isAlert) != isAlert;
    if (isOffLineDataSave) OffLineDataManager::ChatRoomData.SetAlert(_chatRoomSeq, isAlert);
    if (isNew) ChatEvents::OnUpdateUnreadChat(); // only a room with its bell on counts
}

void ChatRoomInfo::ChangeMessageUserData(const ChatUserData& user) {
    // The cast passes over messages that aren't from a user, such as system texts.
    for (const ChatMessageInfoPtr& message : _chatMessageInfoList)
        if (auto* said = dynamic_cast<ChatUserMessageInfo*>(message.get()); said && said->UserSeq() == user.UserSeq)
            said->SetChatUserData(user);
    if (_lastedUserData && _lastedUserData->UserSeq == user.UserSeq) _lastedUserData = user;
}

// The total count, the typed text, the bell and the paging flags stay as they are.
void ChatRoomInfo::Clear() {
    _unreadCount = 0;
    _chatMessageInfoList.clear();
}
