#pragma once

#include "client/net/BasePacket.h"

// Couples, from the proposal to the end.
class CouplePacket : public BasePacket {
public:
    CouplePacket() : BasePacket(MAJOR::Couple) {}
};
