#pragma once

#include "server/GameRooms.h"

// What a room plays next, by its options. Where they leave something open, it is drawn.
namespace GameStart {

// Refuses as a PreStartGameRoomResult what can't be danced.
Messages::PreStartGameRoomNtf Draw(Caller& caller, const GameRoom& room);
// Whether the dancers are enough, and their teams equal.
bool HasFormation(const GameRoom& room);

} // namespace GameStart
