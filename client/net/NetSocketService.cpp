#include "client/net/NetSocketService.h"

#include "engine/app/Worker.h"
#include "protocol/PacketHeaderTable.h"

constexpr uint16_t MaxRequestId = 32766;

NetSocketService::~NetSocketService() { GiveUpConnecting(); }

void NetSocketService::ConnectAsync(ConnectCallback resultCallback) {
    if (IsConnected()) return resultCallback(/*isConnected=*/true, "");
    if (IsBreaking()) { // who used the old connection has to hear of its end
        const Ref<NetSocketService> self(this);
        OnClosed();
        if (!self) return resultCallback(/*isConnected=*/false, ConnectFailed);
    }
    DisConnect(); // this attempt takes the place of an earlier one
    _onConnect = std::move(resultCallback);
    try {
        Open(MakeEvents());
    } catch (const std::invalid_argument& error) { // an impossible address
        CallBack(/*isConnected=*/false, error.what());
    }
}

void NetSocketService::DisConnect() {
    ++_attempt;
    _isConnected = false;
    Close();
    GiveUpConnecting();
}

// Whoever waits for the connection hears that there won't be one, but never inside the call that ends it.
void NetSocketService::GiveUpConnecting() {
    if (ConnectCallback callback = std::exchange(_onConnect, nullptr))
        Worker::Post([callback = std::move(callback)] { callback(/*isConnected=*/false, ConnectFailed); });
}

// Has the main thread hear of something, from any thread. What comes from a connection that the game has closed or
// replaced meanwhile belongs to a session that is over.
template <class F> void NetSocketService::Post(int attempt, F report) {
    Worker::Post([self = Ref<NetSocketService>(this), attempt, report = std::move(report)] {
        if (self && self->_attempt == attempt) std::invoke(report, *self);
    });
}

SocketEvents NetSocketService::MakeEvents() {
    int attempt = _attempt;
    return {.connected = [=, this] { Post(attempt, &NetSocketService::OnConnected); },
            .received = [=, this](std::span<const uint8_t> frame) { OnFrame(attempt, frame); },
            .failed =
                [=, this](const std::string& message) {
                    Post(attempt, [message](NetSocketService& self) { self.OnFailed(message); });
                },
            .closed = [=, this] { Post(attempt, &NetSocketService::OnClosed); }};
}

// None for a message that this client doesn't know, and for the answer to a request that goes to another server: a
// room can't sign the player in.
std::optional<NetResponseData> NetSocketService::ReadMessage(std::span<const uint8_t> bytes) const {
    PacketFrame frame = Read(bytes, Keys());
    if (const TypeInfo* request = PacketHeaderTable::GetReqType(frame.Header)) {
        NetServiceType asked = PacketHeaderTable::GetHeaderData(*request)->ServiceType;
        if (asked != NetServiceType::None && asked != Service) return std::nullopt;
    }
    NetResponseData data{.Header = frame.Header, .Result = frame.Result};
    return data.ReadBody(frame.Body) ? std::optional(std::move(data)) : std::nullopt;
}

// On the connection's thread. What can't be read may be late: its key has come with a message that the game hasn't
// dealt with yet. The last one may seem to fit, but what it gives is no record.
void NetSocketService::OnFrame(int attempt, std::span<const uint8_t> frame) {
    try {
        std::optional<NetResponseData> data = ReadMessage(frame);
        if (!data) return;
        if (!data->IsUnreadable())
            return Post(attempt, [data = std::move(*data)](NetSocketService&) {
                NetPacketChecker::Instance().RecvPacket(data);
            });
    } catch (const std::exception&) {
    }
    Post(attempt, [bytes = std::vector(frame.begin(), frame.end())](NetSocketService& self) { self.ReadLate(bytes); });
}

void NetSocketService::ReadLate(std::span<const uint8_t> bytes) {
    std::optional<NetResponseData> data;
    try {
        data = ReadMessage(bytes);
    } catch (const std::exception& error) {
        return OnFailed(error.what());
    }
    if (data) NetPacketChecker::Instance().RecvPacket(*data);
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
    try {
        Send(frame.Write(Keys()));
    } catch (const std::exception& error) { // the server has given a key that no cipher takes
        Post(_attempt, [message = std::string(error.what())](NetSocketService& self) { self.OnFailed(message); });
    }
}

// A connection that breaks tells so twice, by a failure and by its end. Only the first counts. The receivers of these
// reports may remove this very service.

void NetSocketService::OnConnected() {
    _isConnected = true;
    CallBack(/*isConnected=*/true, "");
}

void NetSocketService::OnFailed(const std::string& message) {
    if (!_isConnected) return CallBack(/*isConnected=*/false, message);
    DisConnect();
    NetPacketChecker::Instance().ServiceError(Service, Protocol, message);
}

void NetSocketService::OnClosed() {
    if (!_isConnected) return CallBack(/*isConnected=*/false, ConnectFailed);
    DisConnect();
    NetPacketChecker::Instance().ServiceDisConnectError(Service, Protocol);
}

void NetSocketService::CallBack(bool isConnected, const std::string& errorMsg) {
    std::exchange(_onConnect, nullptr)(isConnected, errorMsg);
}
