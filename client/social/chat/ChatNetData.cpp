/*
 * Keeps the player's rooms by their numbers, and since when each emoticon is a favourite.
 * ChatPacket fills it from the server's answers and notices. Changes to the rooms are stored first
 * and told through ChatEvents afterwards, so that a listener who looks here finds the new state.
 * Rooms are handed out as shared pointers: one that has been replaced or removed lives on for its
 * holder, but gets no more messages from here.
 */
#include "client/social/chat/ChatNetData.h"

#include "client/base/NumberExtensions.h"
#include "client/social/chat/ChatEvents.h"
#include "client/social/chat/ChatUtility.h"

using namespace Messages;

void ChatNetData::SetServer(std::string host, int port) {
    Host = std::move(host);
    Port = port;
}

// No event goes out for the rooms dropped here.
void ChatNetData::Clear() {
    _chatRoomInfoDic.Clear();
    _chatEmoticonDataDic.Clear();
}

ChatRoomInfoPtr ChatNetData::GetChatRoomInfo(int64_t chatRoomSeq) const {
    const ChatRoomInfoPtr* found = _chatRoomInfoDic.Find(chatRoomSeq);
    return found ? *found : nullptr;
}

ChatRoomInfoPtr ChatNetData::GetChatRoomInfo(ChatRoomType type) const {
    if (type == ChatRoomType::UserChat) return nullptr;
    for (const auto& [seq, room] : _chatRoomInfoDic)
        if (room->ChatRoomType() == type) return room;
    return nullptr;
}

// The cast gives null for a plain ChatRoomInfo, such as the world's, as well as for an unknown
// number.
UserChatRoomInfoPtr ChatNetData::FindUserChatRoomInfo(int64_t chatRoomSeq) const {
    return std::dynamic_pointer_cast<UserChatRoomInfo>(GetChatRoomInfo(chatRoomSeq));
}

int64_t ChatNetData::SeqOf(ChatRoomType type) const {
    ChatRoomInfoPtr room = GetChatRoomInfo(type);
    return room ? room->ChatRoomSeq() : 0;
}

// Takes the wanted rooms that know their people, in the map's order, then moves the favourites to
// the front. The partition is stable: of 1, 2, 3, 4 with 2 and 4 as favourites it makes 2, 4, 1,
// 3.
template <class F> std::vector<UserChatRoomInfoPtr> ChatNetData::FavoritesFirst(F isWanted) const {
    std::vector<UserChatRoomInfoPtr> rooms;
    for (const auto& [seq, room] : _chatRoomInfoDic)
        if (auto found = std::dynamic_pointer_cast<UserChatRoomInfo>(room); found && isWanted(room->ChatRoomType()))
            rooms.push_back(std::move(found));
    std::ranges::stable_partition(rooms, [](const UserChatRoomInfoPtr& room) { return room->IsFavorite(); });
    return rooms;
}

std::vector<UserChatRoomInfoPtr> ChatNetData::GetUserChatRoomInfo() const {
    return FavoritesFirst([](ChatRoomType type) { return type == ChatRoomType::UserChat; });
}
std::vector<UserChatRoomInfoPtr> ChatNetData::GetChatRoomInfo() const {
    return FavoritesFirst([](ChatRoomType type) { return type == ChatRoomType::UserChat || IsGroupChat(type); });
}

int ChatNetData::GetUserChatRoomCountIgnoreTemp() const {
    return static_cast<int>(std::ranges::count_if(GetUserChatRoomInfo(), [](const UserChatRoomInfoPtr& room) {
        return room->ChatRoomSeq() != ChatUtility::TEMP_CHAT_ROOM_SEQ;
    }));
}

UserChatRoomInfoPtr ChatNetData::GetTempChatRoomInfo() const {
    for (const UserChatRoomInfoPtr& room : GetUserChatRoomInfo())
        if (room->IsTempChatRoom()) return room;
    return nullptr;
}

// A room whose bell is off doesn't count: 3 unread with it on and 5 with it off give 3.
int ChatNetData::TotalUnReadCount() const {
    int count = 0;
    for (const auto& [seq, room] : _chatRoomInfoDic)
        if (room->IsAlert()) count = NumberExtensions::Sum(count, room->UnreadCount());
    return count;
}

// Leaves a known room alone, so that a new connection neither loses its lines nor adds the first
// ones again.
void ChatNetData::InitializeChatRoom(const ChatRoom& chatRoom, std::span<const ChatMessage> initChatMessages) {
    if (HasChatRoom(chatRoom.ChatRoomSeq)) return;
    ChatRoomInfoPtr room = _chatRoomInfoDic[chatRoom.ChatRoomSeq] = std::make_shared<ChatRoomInfo>(chatRoom);
    room->AddInitialMessages(initChatMessages);
    ChatEvents::OnUpdateUnreadChat();
}

// The favourite flag is read from a UserChatRoomInfo made of the server's data, so both sides
// derive it in the same way. A room known with 40 messages of which the server counts 43 isn't as
// known.
static bool IsAsKnown(const UserChatRoomInfo& known, const UserChatRoom& room) {
    const UserChatRoomInfo told(room, {}, /*isTempChatRoom=*/false);
    return known.TotalChatCount() == room.MessageCount && known.IsFavorite() == told.IsFavorite() &&
           known.GetUserList().size() == room.Users.size();
}

void ChatNetData::InitializeChatRoom(const std::vector<UserChatRoom>& chatRooms) {
    // GetUserChatRoomInfo returns its own vector, so rooms can be removed from the map during the
    // loop. The temporary room is spared: the server doesn't know it, so its list can't name it.
    for (const UserChatRoomInfoPtr& known : GetUserChatRoomInfo())
        if (!known->IsTempChatRoom() &&
            !std::ranges::count(chatRooms, known->ChatRoomSeq(), &UserChatRoom::ChatRoomSeq))
            RemoveChatRoom(known->ChatRoomSeq(), /*isSendRemoveEvent=*/true);
    // One event is enough for the whole list, so only the last changed number is kept: when 5 and
    // 8 have changed, 8 is told. 0 means that nothing has.
    int64_t changed = 0;
    for (const UserChatRoom& room : chatRooms) {
        const UserChatRoomInfoPtr known = FindUserChatRoomInfo(room.ChatRoomSeq);
        if (known && IsAsKnown(*known, room)) continue;
        InitializeChatRoom(room, {}, /*isTempChatRoom=*/false);
        changed = room.ChatRoomSeq;
    }
    if (changed != 0) ChatEvents::OnInviteChatRoom(changed); // he may be looking at the list
}

UserChatRoomInfoPtr ChatNetData::InitializeChatRoom(const UserChatRoom& chatRoom,
                                                    std::span<const ChatMessage> initChatMessages,
                                                    bool isTempChatRoom) {
    // Fetched before the map's entry is overwritten below, as the draft is taken from it.
    const ChatRoomInfoPtr known = GetChatRoomInfo(chatRoom.ChatRoomSeq);
    auto room = std::make_shared<UserChatRoomInfo>(chatRoom, initChatMessages, isTempChatRoom);
    if (known) room->SetChatDoneHistory(known->ChatDoneHistory());
    _chatRoomInfoDic[chatRoom.ChatRoomSeq] = room;
    ChatEvents::OnUpdateUnreadChat();
    if (known) ChatEvents::OnReplaceChatRoom(chatRoom.ChatRoomSeq);
    return room;
}

// An unknown number is ignored, without an event.
void ChatNetData::RemoveChatRoom(int64_t removedChatRoomSeq, bool isSendRemoveEvent) {
    ChatRoomInfoPtr room = GetChatRoomInfo(removedChatRoomSeq);
    if (!room) return;
    // The dance room keeps its place in the map, so its listeners hear that it was cleared, not
    // that it was removed.
    if (removedChatRoomSeq == ChatUtility::GAME_CHAT_ROOM_SEQ) {
        room->Clear();
        ChatEvents::OnClearGameChatRoom();
        return;
    }
    // Removed before the event, so that whoever hears of it no longer finds the room.
    _chatRoomInfoDic.Remove(removedChatRoomSeq);
    if (isSendRemoveEvent) ChatEvents::OnRemoveChatRoom(removedChatRoomSeq);
}

void ChatNetData::RemoveChatRoomUser(int64_t chatRoomSeq, int64_t removeUserSeq) {
    if (ChatRoomInfoPtr room = GetChatRoomInfo(chatRoomSeq)) room->RemoveUser(removeUserSeq);
}

ChatMessageInfoPtr ChatNetData::AddChatRoomMessage(int64_t chatRoomSeq, const ChatMessage& message) {
    ChatRoomInfoPtr room = GetChatRoomInfo(chatRoomSeq);
    return room ? room->AddChatRoomMessage(message) : nullptr;
}

void ChatNetData::AddPreviousChatRoomMessage(int64_t chatRoomSeq, std::span<const ChatMessage> newestFirst,
                                             bool isAvailableNext) {
    if (ChatRoomInfoPtr room = GetChatRoomInfo(chatRoomSeq)) room->AddPreviousMessageInfo(newestFirst, isAvailableNext);
}

void ChatNetData::InitializeEmoticonData(const ChatSettings& settings) {
    // The settings replace everything: a favourite they don't name is none any more.
    _chatEmoticonDataDic.Clear();
    for (const ChatEmoticonSetting& setting : settings.EmoticonSettings) SetFavoriteEmoticon(setting);
}

// A time of 0 is stored like any other and reads as no favourite.
void ChatNetData::SetFavoriteEmoticon(const ChatEmoticonSetting& setting) {
    _chatEmoticonDataDic[setting.EmoticonId] = setting.FavoriteTime;
}

int64_t ChatNetData::GetEmoticonFavoriteTime(int64_t emoticonIndex) const {
    const int64_t* time = _chatEmoticonDataDic.Find(emoticonIndex);
    return time ? *time : 0;
}
