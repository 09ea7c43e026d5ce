/*
 * Keeps one record per chat room with its bell, last seen message and title, and saves the list
 * when a setting changes. The three setters go through Set, which finds or adds the record.
 * UpdateRoomData runs the other way: it matches the records with the rooms now known and hands the
 * stored bell back to each room through Restore.
 */
#include "client/social/chat/ChatRoomData.h"

#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"

DESCRIBE(ChatRoomData::RoomData, ChatRoomSeq, IsAlert, UnreadChatMessageSeq, ChatRoomTitle)
DESCRIBE(ChatRoomData, _roomDataList)

ChatRoomData::RoomData* ChatRoomData::Find(int64_t chatRoomSeq) {
    // The pointer leads into the vector, so adding or erasing a record can make it invalid. Use it
    // before the list changes.
    auto found = std::ranges::find(_roomDataList, chatRoomSeq, &RoomData::ChatRoomSeq);
    return found == _roomDataList.end() ? nullptr : &*found;
}
const ChatRoomData::RoomData* ChatRoomData::GetRoomData(int64_t chatRoomSeq) const {
    // The cast only lets the const method share Find, which reads the list and changes nothing.
    return const_cast<ChatRoomData*>(this)->Find(chatRoomSeq);
}
std::string ChatRoomData::GetChatRoomTitle(int64_t chatRoomSeq) const {
    const RoomData* room = GetRoomData(chatRoomSeq);
    return room ? room->ChatRoomTitle : "";
}

template <class T> void ChatRoomData::Set(int64_t chatRoomSeq, T RoomData::* field, const T& value) {
    if (chatRoomSeq == ChatUtility::TEMP_CHAT_ROOM_SEQ) return;
    RoomData* room = Find(chatRoomSeq);
    // An equal value ends here without a save. A room without a record goes on even with a default
    // value, so SetAlert(5, false) still adds a record for room 5.
    if (room && room->*field == value) return;
    if (!room) room = &_roomDataList.emplace_back(RoomData{.ChatRoomSeq = chatRoomSeq});
    room->*field = value;
    Save();
}
void ChatRoomData::SetAlert(int64_t chatRoomSeq, bool isAlert) { Set(chatRoomSeq, &RoomData::IsAlert, isAlert); }
void ChatRoomData::SetUnreadChatMessageSeq(int64_t chatRoomSeq, int64_t messageSeq) {
    Set(chatRoomSeq, &RoomData::UnreadChatMessageSeq, messageSeq);
}
void ChatRoomData::SetChatRoomTitle(int64_t chatRoomSeq, const std::string& chatRoomTitle) {
    Set(chatRoomSeq, &RoomData::ChatRoomTitle, chatRoomTitle);
}

// The bell comes from this very list, so it isn't saved again. A room seen for the first time gets
// a default record, and the caller has to save it.
void ChatRoomData::Restore(ChatRoomInfo& room) {
    if (const RoomData* known = Find(room.ChatRoomSeq()))
        room.SetAlert(known->IsAlert, /*isOffLineDataSave=*/false);
    else
        _roomDataList.push_back({.ChatRoomSeq = room.ChatRoomSeq()});
}

void ChatRoomData::UpdateRoomData(const ChatNetData& rooms) {
    // Records of rooms that can't be found are dropped first, and so are those of a GameRoom.
    std::erase_if(_roomDataList, [&](const RoomData& known) {
        ChatRoomInfoPtr room = rooms.GetChatRoomInfo(known.ChatRoomSeq);
        return !room || room->ChatRoomType() == ChatRoomType::GameRoom;
    });
    auto restore = [&](ChatRoomType type) {
        if (ChatRoomInfoPtr room = rooms.GetChatRoomInfo(type)) Restore(*room);
    };
    restore(ChatRoomType::World);
    for (const UserChatRoomInfoPtr& room : rooms.GetUserChatRoomInfo())
        if (!room->IsTempChatRoom()) Restore(*room);
    for (ChatRoomType type : {ChatRoomType::CoupleChat, ChatRoomType::FamChat, ChatRoomType::Promotion}) restore(type);
    // One save covers the erased and the added records, since Restore doesn't save.
    Save();
}
