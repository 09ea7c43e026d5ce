#pragma once

#include "client/net/BasePacket.h"

// The costume mall with its grades and memberships.
class ShoppingMallPacket : public BasePacket {
public:
    ShoppingMallPacket() : BasePacket(MAJOR::ShoppingMall) {}
};
