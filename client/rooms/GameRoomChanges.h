#pragma once

#include "protocol/PacketHeader.h"
#include "protocol/RoomChanges.h"

// What a notice changes in the room where the player is. The lists are applied in their order, to the store and to the
// room's chat, and what the screens have to draw again is marked. What can't be read ends the list there.
namespace GameRoomChanges {

void SetChangeGameRoomData(GAMEROOM_MINOR notice, const std::vector<Messages::RoomChangeData>& changes);
void SetChangeRoomUserChangeData(const std::vector<Messages::RoomUserChangeData>& changes);

} // namespace GameRoomChanges
