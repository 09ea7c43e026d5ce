/*
 * Owns the connections to the servers, at most one for each pair of service type and protocol, and
 * routes calls to them by that pair. The requests are followed by the NetPacketChecker, so the
 * functions that end a connection here also have it discard what still waits on it. Connect and
 * WaitForNotice are tasks that wait for a callback or a notice and then read the state afresh. The
 * rest turns errors into message boxes and holds back refreshes that come too soon.
 */
#include "client/net/NetworkUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/base/DeploymentSettings.h"
#include "client/net/NetPacketChecker.h"
#include "client/net/NetReason.h"
#include "client/net/NetTcpClient.h"
#include "client/net/NetWebHttp.h"
#include "client/net/NetWebSocket.h"
#include "client/net/ServerWait.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Clock.h"

namespace {

std::string& Gate() {
    static std::string address = DeploymentSettings::Get().GateOf("LIVE");
    return address;
}

// Pointers from AddService and GetService are valid only until RemoveAndDisConnectService or
// ClearAllService destroys the service.
std::vector<std::unique_ptr<INetService>> services;
std::unordered_map<int, double> nextRefreshTimes; // by message

std::unique_ptr<INetService> MakeService(NetServiceType type, ProtocolType protocol, const std::string& host, int port,
                                         const std::string& key) {
    // TCP alone uses the port, and a negative one gives no service. For the other two, host holds
    // the whole address.
    switch (protocol) {
    case ProtocolType::Tcp: return port < 0 ? nullptr : std::make_unique<NetTcpClient>(type, host, port, key);
    case ProtocolType::WebSocket: return std::make_unique<NetWebSocket>(type, host, key);
    case ProtocolType::Http: return std::make_unique<NetWebHttp>(type, host);
    case ProtocolType::None: break;
    }
    return nullptr;
}

void ForgetRequests() {
    NetPacketChecker::Instance().RemoveAll();
    nextRefreshTimes.clear();
}

} // namespace

const std::string& NetworkUtility::GateURI() { return Gate(); }
// A gate service that exists keeps the address it was made with, until ClearAllService makes a new
// one.
void NetworkUtility::SetGateURI(std::string address) { Gate() = std::move(address); }

INetService* NetworkUtility::AddService(NetServiceType serviceType, ProtocolType protocolType, const std::string& host,
                                        int port, const std::string& defaultEncryptKey) {
    // An existing service is returned as it is: another host, port or key has no effect on it.
    if (INetService* service = GetService(serviceType, protocolType)) return service;
    std::unique_ptr<INetService> service = MakeService(serviceType, protocolType, host, port, defaultEncryptKey);
    return service ? services.emplace_back(std::move(service)).get() : nullptr;
}

INetService* NetworkUtility::GetService(NetServiceType serviceType, ProtocolType protocolType) {
    for (const auto& service : services)
        if (service->Service == serviceType && service->Protocol == protocolType) return service.get();
    return nullptr;
}

bool NetworkUtility::IsConnectedService(NetServiceType serviceType, ProtocolType protocolType) {
    INetService* service = GetService(serviceType, protocolType);
    return service && service->IsConnected();
}

void NetworkUtility::ConnectServiceAsync(NetServiceType serviceType, ProtocolType protocolType,
                                         INetService::ConnectCallback resultCallback) {
    if (INetService* service = GetService(serviceType, protocolType))
        service->ConnectAsync(std::move(resultCallback));
    else
        resultCallback(/*isConnected=*/false, INetService::ConnectFailed);
}

Task<NetworkUtility::ConnectResult> NetworkUtility::Connect(NetServiceType serviceType) {
    const ServerWait wait;
    auto error = std::make_shared<std::optional<std::string>>(); // the answer may outlive this task
    // Success comes with an empty text, so it is has_value, not the text, that tells that the
    // answer is there.
    auto done = [error](bool, const std::string& errorMsg) { *error = errorMsg; };
    ConnectServiceAsync(serviceType, ProtocolType::Tcp, INetService::ConnectCallback::WithoutOwner(done));
    co_await Wait::Until([&error] { return error->has_value(); });
    // Asked afresh, since the connection may break between the callback and this task's next turn.
    const bool isConnected = IsConnectedService(serviceType, ProtocolType::Tcp);
    wait.StopIfLedAway(isConnected);
    if (!isConnected && (*error)->empty()) *error = INetService::ConnectFailed; // it was lost again at once
    co_return ConnectResult{isConnected, NetReason::Translate(**error)};
}

Task<bool> NetworkUtility::WaitForNotice(NetServiceType serviceType, std::function<bool()> hasArrived) {
    const ServerWait wait;
    auto canArrive = [serviceType] { // what a server said last is handed on before its end
        INetService* service = GetService(serviceType, ProtocolType::Tcp);
        return service && !service->IsDown();
    };
    co_await Wait::Until([&] { return hasArrived() || !canArrive(); });
    // Asked again, so that a notice that came together with the end of the connection still
    // counts.
    const bool isHere = hasArrived();
    wait.StopIfLedAway(isHere);
    co_return isHere;
}

void NetworkUtility::SetEncryptKey(NetServiceType serviceType, const std::string& encryptKey) {
    if (INetService* service = GetService(serviceType, ProtocolType::Tcp)) service->SetEncryptKey(encryptKey);
}

void NetworkUtility::DisConnectService(NetServiceType serviceType, ProtocolType protocolType) {
    INetService* service = GetService(serviceType, protocolType);
    if (!service) return;
    // Disconnecting comes first: a socket service then ignores reports of the old connection that
    // are still queued. The service itself stays and can connect again.
    service->DisConnect();
    NetPacketChecker::Instance().RemoveAllServicePacket(serviceType, protocolType);
}

void NetworkUtility::RemoveAndDisConnectService(NetServiceType serviceType, ProtocolType protocolType) {
    std::erase_if(services, [&](const auto& service) {
        return service->Service == serviceType && service->Protocol == protocolType;
    });
    NetPacketChecker::Instance().RemoveAllServicePacket(serviceType, protocolType);
}

void NetworkUtility::DisConnectAll() {
    // DisConnect posts the answer to a waiting callback instead of calling it, so no callback can
    // change the list during this loop.
    for (const auto& service : services) service->DisConnect();
    ForgetRequests();
}

void NetworkUtility::ClearAllService() {
    // The destructors end the connections. The gate comes back at once with the current address;
    // HTTP takes no notice of the port -1.
    services.clear();
    AddService(NetServiceType::Gate, ProtocolType::Http, GateURI(), -1, "");
    ForgetRequests();
}

void NetworkUtility::RecvPacketResultError(PacketHeader header, int result) {
    if (SceneLoader::LeadingTo() == SceneType::Title) return; // he hears in words why he has to sign in again
    bool canTryAgain = IsResult(result, ResultCode::RedLockAcquireFailed);
    std::string text = canTryAgain ? LanguageUtility::GetDescription("error_msg_retry") : "";
    // Major 3, minor 7 and result 12 give "[3.7.12]"; a text follows only for the one result that
    // can be tried again.
    MessageBoxUtility::MessageBoxConfirm(Format("[{0}.{1}.{2}]{3}", header.Major, header.Minor, result, text));
}

void NetworkUtility::ShowRefusal(std::string_view languageKey) {
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(languageKey));
}

std::string NetworkUtility::DescribeLoss(PacketHeader header, const std::string& errorMsg) {
    return Format("[Recv {0}.{1}] {2}", header.Major, header.Minor, NetReason::Translate(errorMsg));
}

void NetworkUtility::RecvPacketError(PacketHeader header, const std::string& errorMsg) {
    // Without the stored times, CheckRefreshPacket lets the next call for each message pass.
    nextRefreshTimes.clear(); // whoever looks again asks again
    MessageBoxUtility::MessageBoxConfirmLater(DescribeLoss(header, errorMsg));
}

// True when the message may be sent now, which also starts its next delay, so the caller should
// ask only when about to send. With a delay of 5 seconds, a call at 100 passes and stores 105;
// calls up to and including 105 are refused and don't prolong the delay. The first call for a
// message passes without a look at the time.
bool NetworkUtility::CheckRefreshPacket(PacketHeader header, float delaySec) {
    double now = Clock::Uptime();
    auto [next, isFirst] = nextRefreshTimes.try_emplace(header.Key());
    if (!isFirst && next->second >= now) return false;
    next->second = now + delaySec;
    return true;
}
