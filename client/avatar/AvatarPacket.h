#pragma once

#include "client/net/BasePacket.h"

// An avatar: its name, its clothes and the outfits that the player has saved.
class AvatarPacket : public BasePacket {
public:
    AvatarPacket() : BasePacket(MAJOR::Avatar) {}
};
