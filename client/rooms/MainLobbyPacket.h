#pragma once

#include "client/net/BasePacket.h"

// The dance hall with its channels.
class MainLobbyPacket : public BasePacket {
public:
    MainLobbyPacket() : BasePacket(MAJOR::MainLobby) {}
};
