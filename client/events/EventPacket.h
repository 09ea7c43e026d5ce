#pragma once

#include "client/net/BasePacket.h"

// Events, missions and the season pass.
class EventPacket : public BasePacket {
public:
    EventPacket() : BasePacket(MAJOR::Event) {}
};
