#pragma once

#include "client/net/BasePacket.h"

// Using what the player owns.
class InventoryPacket : public BasePacket {
public:
    InventoryPacket() : BasePacket(MAJOR::Inventory) {}
};
