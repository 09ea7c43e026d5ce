#pragma once

#include "client/net/BasePacket.h"

// The magazine.
class MagazinePacket : public BasePacket {
public:
    MagazinePacket() : BasePacket(MAJOR::Magazine) {}
};
