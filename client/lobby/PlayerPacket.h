#pragma once

#include "client/net/BasePacket.h"

// The player: everything owned and set, and what other players may see.
class PlayerPacket : public BasePacket {
public:
    PlayerPacket() : BasePacket(MAJOR::Player) {}
    void RequestUnregisterUserReserve() {}
};
