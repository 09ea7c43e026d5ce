#pragma once

#include "protocol/Models.h"

// The way from an invitation in a chat to the room of the dance.
namespace GameRoomInvitation {

bool IsOpen(int64_t createTime); // for half a minute, and not for who is dancing already
void Enter(const Messages::SessionLocation& location);

} // namespace GameRoomInvitation
