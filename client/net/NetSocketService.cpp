#include "client/net/NetSocketService.h"

#include "client/net/NetPacketChecker.h"
#include "client/net/messages/PacketHeaderTable.h"
#include "engine/app/Worker.h"

constexpr uint16_t MaxRequestId = 32766;

void NetSocketService::ConnectAsync(ConnectCallback resultCallback) {
    _onConnect = std::move(resultCallback);
    if (IsConnected()) return CallBack(true, "");
    ++_attempt;
    try {
        Open(MakeEvents());
    } catch (const std::invalid_argument& error) { // an impossible address
        CallBack(false, error.what());
    }
}

// Reports of the connection, on its thread, as calls on the main thread.
SocketEvents NetSocketService::MakeEvents() {
    auto post = [self = Ref<NetSocketService>(this), attempt = _attempt](auto call) {
        Worker::Post([self, attempt, call = std::move(call)] {
            if (self && self->_attempt == attempt) call(*self);
        });
    };
    return {
        .connected = [post] { post([](NetSocketService& self) { self.OnConnected(); }); },
        .received = [this](std::span<const uint8_t> frame) { Receive(frame); },
        .failed =
            [post](const std::string& message) { post([message](NetSocketService& self) { self.OnFailed(message); }); },
        .closed = [post] { post([](NetSocketService& self) { self.OnClosed(); }); }};
}

void NetSocketService::Receive(std::span<const uint8_t> bytes) {
    PacketFrame frame = Read(bytes, Keys());
    NetResponseData data{.Header = frame.Header, .Result = frame.Result};
    if (data.ReadBody(frame.Body)) // a message that this client doesn't know is passed over
        Worker::Post([data = std::move(data)] { NetPacketChecker::Instance().RecvPacket(data); });
}

void NetSocketService::DisConnect() {
    _isConnected = false;
    Close();
}

void NetSocketService::SetEncryptKey(const std::string& encryptKey) {
    std::lock_guard guard(_lock);
    _keys.Session = encryptKey;
}

PacketKeys NetSocketService::Keys() const {
    std::lock_guard guard(_lock);
    return _keys;
}

void NetSocketService::SendPacket(const PacketHeaderData& packet, const std::string& body, bool) {
    _currentRequestId = _currentRequestId == MaxRequestId ? 1 : _currentRequestId + 1;
    PacketFrame frame{.Header = packet.Header, .RequestId = _currentRequestId, .Body = body};
    Send(frame.Write(Keys()));
}

// A connection that breaks tells so twice, by a failure and by its end. Only the first counts. The receivers of these
// reports may remove this very service.

void NetSocketService::OnConnected() {
    _isConnected = true;
    CallBack(true, "");
}

void NetSocketService::OnFailed(const std::string& message) {
    if (!_isConnected) return CallBack(false, message);
    DisConnect();
    NetPacketChecker::Instance().ServiceError(Service, Protocol, message);
}

void NetSocketService::OnClosed() {
    if (!_isConnected) return CallBack(false, "Connect Failed.");
    DisConnect();
    NetPacketChecker::Instance().ServiceDisConnectError(Service, Protocol);
}

void NetSocketService::CallBack(bool isConnected, const std::string& errorMsg) {
    std::exchange(_onConnect, nullptr)(isConnected, errorMsg);
}
