#pragma once

#include "client/net/BasePacket.h"

// A single-player stage: every bar and the result.
class PveIngamePacket : public BasePacket {
public:
    PveIngamePacket() : BasePacket(MAJOR::PveIngame) {}
};
