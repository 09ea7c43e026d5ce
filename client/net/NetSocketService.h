#pragma once

#include "client/net/INetService.h"
#include "client/net/NetPacketChecker.h"
#include "protocol/PacketFrame.h"

#include <optional>

// What TCP and WebSocket connections have in common. Their messages are deciphered and read on the connection's thread;
// the main thread only hands them on.
class NetSocketService : public INetService {
public:
    NetSocketService(NetServiceType service, ProtocolType protocol, const std::string& defaultEncryptKey)
        : INetService(service, protocol), _keys{defaultEncryptKey, defaultEncryptKey} {}

    ~NetSocketService() override;

    bool IsConnected() const override { return _isConnected && IsOpen(); }
    bool IsBreaking() const override { return _isConnected && !IsOpen(); }
    void ConnectAsync(ConnectCallback resultCallback) override;
    void DisConnect() override;
    void SetEncryptKey(const std::string& encryptKey) override;
    void SendPacket(const PacketHeaderData& packet, const std::string& body, bool isDefaultExtHeader) override;

protected:
    // The connection itself. It is closed before the object ends.
    virtual void Open(SocketEvents events) = 0; // replaces an earlier one
    virtual bool IsOpen() const = 0;
    virtual void Send(std::string frame) = 0;
    virtual void Close() = 0;
    // On the connection's thread, and once more on the main thread when it throws. Then that ends the connection.
    virtual PacketFrame Read(std::span<const uint8_t> frame, const PacketKeys& keys) const = 0;

private:
    void GiveUpConnecting();
    template <class F> void Post(int attempt, F report);
    SocketEvents MakeEvents();
    std::optional<NetResponseData> ReadMessage(std::span<const uint8_t> frame) const;
    void OnFrame(int attempt, std::span<const uint8_t> frame);
    void ReadLate(std::span<const uint8_t> frame);
    PacketKeys Keys() const;
    void OnConnected();
    void OnFailed(const std::string& message);
    void OnClosed();
    void CallBack(bool isConnected, const std::string& errorMsg);

    mutable std::mutex _lock;
    PacketKeys _keys; // guarded by the lock

    bool _isConnected = false;
    ConnectCallback _onConnect;
    int _attempt = 0; // to connect; counts on with every end
    uint16_t _currentRequestId = 0;
};
