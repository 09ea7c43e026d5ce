#pragma once

#include "engine/core/Action.h"
#include "protocol/Enums.h"

struct PacketHeaderData;

// A connection to one server over one transport. Whatever arrives over it goes to the NetPacketChecker. Everything here
// runs on the main thread.
class INetService : public Object {
public:
    using ConnectCallback = Action<void(bool isConnected, std::string errorMsg)>;
    static constexpr const char* ConnectFailed = "Connect Failed."; // where there is no better reason
    static constexpr const char* Disconnected = "Socket disconnected.";

    INetService(NetServiceType service, ProtocolType protocol) : Service(service), Protocol(protocol) {}
    const NetServiceType Service;
    const ProtocolType Protocol;

    virtual bool IsConnected() const = 0;
    virtual bool IsBreaking() const { return false; } // it has ended, and the game will hear of that in a moment
    bool IsDown() const { return !IsConnected() && !IsBreaking(); } // nothing more will be heard of it
    virtual void ConnectAsync(ConnectCallback resultCallback) = 0;  // called once; at once when it is connected
    virtual void DisConnect() = 0;                                  // can connect again
    virtual void SetEncryptKey(const std::string& encryptKey) = 0;  // from now on
    virtual void SendPacket(const PacketHeaderData& packet, const std::string& body, bool isDefaultExtHeader) = 0;
};
