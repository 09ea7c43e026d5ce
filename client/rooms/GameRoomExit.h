#pragma once

// The ways out of a dance room, also out of a game there.
namespace GameRoomExit {

void LeaveRoomProcess(); // the player wanted to: back to the list of rooms
void SentAway();         // or the servers have put him out
void KickTitleProcess(); // and don't let him play on

} // namespace GameRoomExit
