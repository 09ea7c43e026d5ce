/*
 * Keeps the dance room's chat: who takes part in it, what is said there and what the game itself
 * says. Messages from people pass through Hear, which checks their sender, while system lines go
 * straight to Push; both end in the stored chat and on the screen. SayForNow goes past the store,
 * so its line is shown once and not kept. Users are copied from the room's store, so that has to
 * be filled before SetUsers.
 */
#include "client/rooms/GameRoomChat.h"

#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"

using namespace Messages;

static ChatNetData& Chats() { return NetDataManager::ChatNetData(); }
// Null while there is no such chat, so the callers test it and then do nothing.
static UserChatRoomInfoPtr Chat() { return Chats().FindUserChatRoomInfo(ChatUtility::GAME_CHAT_ROOM_SEQ); }

static ChatUserData DataOf(const UserSimple& user) {
    return {.UserSeq = user.UserSeq,
            .Name = user.UserNick,
            .Gender = user.AvatarGender,
            .Profile = user.ProfileInfo,
            .Level = user.Level};
}

// Replaces the whole list, dancers first and observers after them. Empty slots are left out, as
// they hold no real user.
void GameRoomChat::SetUsers() {
    UserChatRoomInfoPtr chat = Chat();
    if (!chat) return;
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    std::vector<ChatUser> users;
    for (const auto& [index, slot] : room.PlaySlotData)
        if (slot.HasUser()) users.push_back({.Data = DataOf(slot.UserInfo)});
    for (const auto& [userSeq, observer] : room.ObserverUserData) users.push_back({.Data = DataOf(observer)});
    chat->SetUserList(std::move(users));
}
void GameRoomChat::AddUser(const UserSimple& user) {
    if (UserChatRoomInfoPtr chat = Chat()) chat->AddUser({.Data = DataOf(user)});
}
void GameRoomChat::RemoveUser(int64_t userSeq) {
    if (UserChatRoomInfoPtr chat = Chat()) chat->RemoveUser(userSeq);
}
void GameRoomChat::ChangeUser(const UserSimple& user) {
    UserChatRoomInfoPtr chat = Chat();
    if (!chat) return;
    chat->ChangeUserDataAndMessageUserData(DataOf(user));
    // Sent after the change, so that listeners read the new data.
    ChatEvents::OnChatUserChanged(chat->ChatRoomSeq());
}

static void Push(const ChatMessage& message) {
    ChatMessageInfoPtr info = Chats().AddChatRoomMessage(ChatUtility::GAME_CHAT_ROOM_SEQ, message);
    // What the store hasn't taken isn't shown. Without a ChatManager the message is still stored.
    if (info && ChatManager::Instance()) ChatManager::Instance()->PushChat(info);
}

void GameRoomChat::Hear(const ChatMessage& message) {
    UserChatRoomInfoPtr chat = Chat();
    // Converted here just to learn the sender; Push gets the message as it came.
    ChatMessageInfoPtr info = ChatUtility::ConvertMessageInfo(ChatUtility::GAME_CHAT_ROOM_SEQ, message);
    if (chat && info && chat->GetUser(info->UserSeq())) Push(message);
}

static std::optional<ChatMessage> SystemLine(ChatSystemType type, const std::string& value) {
    auto line = ChatUtility::GetSystemMessageTableData(type);
    // A type without a line in the table says nothing.
    if (!line) return std::nullopt;
    return ChatUtility::CreateSystemMessage(line->ChatMessageColorIndex, line->LanguageKey, value);
}

void GameRoomChat::SaySystemLine(ChatSystemType type, const std::string& value) {
    if (auto line = SystemLine(type, value)) Push(*line);
}

void GameRoomChat::SayForNow(ChatSystemType type, const std::string& value) {
    auto line = SystemLine(type, value);
    if (line && ChatManager::Instance())
        ChatManager::Instance()->PushChat(ChatUtility::ConvertMessageInfo(ChatUtility::GAME_CHAT_ROOM_SEQ, *line));
}

void GameRoomChat::Clear() { Chats().RemoveChatRoom(ChatUtility::GAME_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/true); }
