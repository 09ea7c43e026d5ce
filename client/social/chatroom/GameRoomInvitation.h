#pragma once

#include "engine/core/Action.h"
#include "protocol/Models.h"

// The way from an invitation in a chat to the room of the dance.
namespace GameRoomInvitation {

bool IsOpen(int64_t createTime); // for half a minute, and not for who is dancing already
// On the way he may be asked something; `onStay` is told when he doesn't go.
void Enter(const Messages::SessionLocation& location, Action<void()> onStay);

} // namespace GameRoomInvitation
