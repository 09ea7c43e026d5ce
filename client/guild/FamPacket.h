#pragma once

#include "client/net/BasePacket.h"

// The player's fam, and fams to join.
class FamPacket : public BasePacket {
public:
    FamPacket() : BasePacket(MAJOR::Fam) {}
};
