#pragma once

#include "client/net/BasePacket.h"

// A room, from entering it to the start of a dance.
class GameRoomPacket : public BasePacket {
public:
    GameRoomPacket() : BasePacket(MAJOR::GameRoom) {}
};
