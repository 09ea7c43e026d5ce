/*
 * Gives the base class a TCP connection to work with: Open makes it, Send and Close act on it, and
 * IsOpen is false until there is one.
 */
#pragma once

#include "client/net/NetSocketService.h"

// A game server over TCP.
class NetTcpClient final : public NetSocketService {
public:
    NetTcpClient(NetServiceType service, std::string ip, int port, const std::string& defaultEncryptKey)
        : NetSocketService(service, ProtocolType::Tcp, defaultEncryptKey), _ip(std::move(ip)), _port(port) {}
    // The connection goes first, because its events lead back to Read, which can be called only
    // while this part of the object exists.
    ~NetTcpClient() override { _client.reset(); }

protected:
    void Open(SocketEvents events) override;
    bool IsOpen() const override { return _client && _client->IsConnected(); }
    // Needs an earlier Open, which makes the client.
    void Send(std::string frame) override { _client->Send(std::move(frame)); }
    void Close() override;
    PacketFrame Read(std::span<const uint8_t> frame, const PacketKeys& keys) const override;

private:
    std::string _ip; // a literal
    int _port;
    std::unique_ptr<TcpConnection> _client;
};
