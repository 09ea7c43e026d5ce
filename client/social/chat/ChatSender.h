#pragma once

#include "protocol/Chat.h"

class ChatRoomInfo;

// Says something in a room, in the way that its kind asks for: through the chat's server or that of the dance, after
// making the room, or after inviting back whoever has left.
namespace ChatSender {

// False when it can't be said now; the player has been told why, unless he sees it.
bool Send(int64_t chatRoomSeq, Messages::SendChatMessageData message);

// Whoever has left the player alone in a room. False when nobody has.
bool InviteBack(ChatRoomInfo& room);

} // namespace ChatSender
