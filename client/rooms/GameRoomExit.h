#pragma once

// The ways out of a dance room, also out of a game there.
namespace GameRoomExit {

void LeaveRoomProcess(); // he is in it no more, by his own wish or not: back to the list of rooms
void KickTitleProcess(); // and the servers don't let him play on

} // namespace GameRoomExit
