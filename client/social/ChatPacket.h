#pragma once

#include "client/net/BasePacket.h"

// The chat, over a server of its own.
class ChatPacket : public BasePacket {
public:
    ChatPacket() : BasePacket(MAJOR::Chat) {}
};
