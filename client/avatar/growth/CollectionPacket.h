#pragma once

#include "client/net/BasePacket.h"

// The collection book.
class CollectionPacket : public BasePacket {
public:
    CollectionPacket() : BasePacket(MAJOR::Collection) {}
};
