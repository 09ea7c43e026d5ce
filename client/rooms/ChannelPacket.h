#pragma once

#include "client/net/BasePacket.h"

// A channel with its rooms.
class ChannelPacket : public BasePacket {
public:
    ChannelPacket() : BasePacket(MAJOR::Channel) {}
};
