#pragma once

#include "client/net/BasePacket.h"

// The sponsorship events that can be entered.
class SponsorChanceRoomPacket : public BasePacket {
public:
    SponsorChanceRoomPacket() : BasePacket(MAJOR::SponsorshipList) {}
};
