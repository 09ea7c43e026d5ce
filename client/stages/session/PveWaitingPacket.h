#pragma once

#include "client/net/BasePacket.h"

// Single-player contents, up to the start of a stage.
class PveWaitingPacket : public BasePacket {
public:
    PveWaitingPacket() : BasePacket(MAJOR::PveWaiting) {}
};
