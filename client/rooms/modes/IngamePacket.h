#pragma once

#include "client/net/BasePacket.h"

// A dance in a room: start, every bar, results.
class IngamePacket : public BasePacket {
public:
    IngamePacket() : BasePacket(MAJOR::Ingame) {}
};
