#pragma once

#include "server/GameRooms.h"

// The beginning of a game in a room. What the options leave open is drawn.
namespace GameStart {

void Begin(Caller& caller, GameRoom& room);             // refuses as a PreStartGameRoomResult what can't be danced
bool HaveTickets(Caller& caller, const GameRoom& room); // all who dance there, for the crew that they face
void TakeTicket(Caller dancer, const GameRoom& room);   // when the song begins: who doesn't come so far keeps his

} // namespace GameStart
