#pragma once

#include "client/net/BasePacket.h"

// The shops.
class PurchasePacket : public BasePacket {
public:
    PurchasePacket() : BasePacket(MAJOR::Purchase) {}
};
