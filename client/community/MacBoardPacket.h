#pragma once

#include "client/net/BasePacket.h"

// The bulletin board.
class MacBoardPacket : public BasePacket {
public:
    MacBoardPacket() : BasePacket(MAJOR::Board) {}
};
