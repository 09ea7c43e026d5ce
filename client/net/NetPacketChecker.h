#pragma once

#include "client/net/messages/Enums.h"
#include "client/net/messages/PacketHeader.h"
#include "engine/core/Action.h"

// Follows every request until its answer is there. Whatever the servers say passes through here.
class NetPacketChecker {
public:
    static NetPacketChecker& Instance();
    void StartCheckTimeout();

    // For the scenes, after the data are up to date and the screens have been told.
    Event<PacketHeader, int> onPacketRecv; // with the result
    Event<PacketHeader, std::string> onServiceNetworkError;
    Event<NetServiceType, ProtocolType> onSocketServiceDisConnectError;
};
