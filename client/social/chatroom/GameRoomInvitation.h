#pragma once

#include "engine/core/Action.h"
#include "protocol/Models.h"

// The way from an invitation in a chat to the room of the dance.
namespace GameRoomInvitation {

bool IsOpen(int64_t createTime); // for half a minute, and not for who is dancing already
// On the way he may be asked something; `onStay` is told when he doesn't go. Who was called by name only goes where his
// host may still be; others go to whoever is there (0).
void Enter(const Messages::SessionLocation& location, int64_t host, Action<void()> onStay);

} // namespace GameRoomInvitation
