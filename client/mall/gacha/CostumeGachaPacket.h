#pragma once

#include "client/net/BasePacket.h"

// The machines that hand out costumes.
class CostumeGachaPacket : public BasePacket {
public:
    CostumeGachaPacket() : BasePacket(MAJOR::CostumeGacha) {}
};
