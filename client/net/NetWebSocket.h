#pragma once

#include "client/net/NetSocketService.h"

// A game server over a WebSocket: the same frames, one in each message. All that it sends has the form of an answer.
class NetWebSocket final : public NetSocketService {
public:
    NetWebSocket(NetServiceType service, std::string uri, const std::string& defaultEncryptKey)
        : NetSocketService(service, ProtocolType::WebSocket, defaultEncryptKey), _uri(std::move(uri)) {}
    ~NetWebSocket() override { _client.reset(); }

protected:
    void Open(SocketEvents events) override;
    bool IsOpen() const override { return _client && _client->IsConnected(); }
    void Send(std::string frame) override { _client->Send(std::move(frame)); }
    void Close() override;
    PacketFrame Read(std::span<const uint8_t> frame, const PacketKeys& keys) const override;

private:
    std::string _uri;
    std::unique_ptr<WebSocketConnection> _client;
};
