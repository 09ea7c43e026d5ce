#pragma once

#include "client/net/INetService.h"

// A web server: the gate, the sign-in and most of what isn't urgent. Each request is an exchange of its own, so it is
// always connected. The answer's result stands in a header, and the account's token takes the place of a cipher.
class NetWebHttp final : public INetService {
public:
    NetWebHttp(NetServiceType service, std::string serverUri)
        : INetService(service, ProtocolType::Http), _serverUri(std::move(serverUri)) {}

    bool IsConnected() const override { return true; }
    void ConnectAsync(ConnectCallback resultCallback) override { resultCallback(/*isConnected=*/true, ""); }
    void DisConnect() override {}
    void SetEncryptKey(const std::string&) override {}
    void SendPacket(const PacketHeaderData& packet, const std::string& body, bool isDefaultExtHeader) override;

    // Where a message's path lies on the server. One that begins with a slash replaces the path of the base address.
    static std::string Resolve(const std::string& serverUri, const std::string& path);

private:
    std::string _serverUri;
};
