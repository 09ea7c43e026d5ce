/*
 * Describes the room list and the fields of each room.
 */
#include "client/social/ChatRoomData.h"

DESCRIBE(ChatRoomData::RoomData, ChatRoomSeq, IsAlert, UnreadChatMessageSeq, ChatRoomTitle)
DESCRIBE(ChatRoomData, _roomDataList)
