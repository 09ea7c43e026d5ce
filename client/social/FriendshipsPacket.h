#pragma once

#include "client/net/BasePacket.h"

// Friends, and those who want to become some.
class FriendshipsPacket : public BasePacket {
public:
    FriendshipsPacket() : BasePacket(MAJOR::Friendships) {}
};
