#pragma once

#include "client/net/BasePacket.h"

// A sponsorship event.
class SponsorChanceGamePacket : public BasePacket {
public:
    SponsorChanceGamePacket() : BasePacket(MAJOR::SponsorshipIngame) {}
};
