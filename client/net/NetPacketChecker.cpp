#include "client/net/NetPacketChecker.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "engine/core/Clock.h"
#include "engine/core/Json.h"
#include "engine/task/TaskRunner.h"
#include "protocol/PacketHeaderTable.h"

constexpr float CheckLoopWaitTime = 0.5f;

bool NetResponseData::ReadBody(std::string_view text) {
    const TypeInfo* type = PacketHeaderTable::GetTotalResType(Header);
    if (!type) return false;
    try {
        AnyValue record(*type);
        if (!type->members.empty()) Json::Read(*type, text, record.Data()); // the others may come without a text
        DeserializeBody = std::move(record);
    } catch (const Json::Error&) { // the result still counts
    }
    return true;
}

NetPacketChecker& NetPacketChecker::Instance() {
    static NetPacketChecker instance;
    return instance;
}

void NetPacketChecker::SendPacket(NetServiceType serviceType, ProtocolType protocolType, PacketHeader header,
                                  bool useLoading) {
    if (!_checkTimeoutCor.IsRunning()) UpdatePacketList();
    auto packet = std::make_shared<PacketData>(serviceType, protocolType, header, Clock::RealTime());
    if (useLoading && GameManager::IsAwake())
        packet->LoadingItem = LoadingBlockUtility::Loading(
            &GameManager::Instance().GetObject(),
            {[waiting = std::weak_ptr(packet)] { return waiting.expired() || waiting.lock()->isReceived; }});
    _packetDataList.push_back(std::move(packet));
}

void NetPacketChecker::RecvPacket(const NetResponseData& data) {
    auto packet = FindWaiting(data.Header);
    if (packet != _packetDataList.end()) (*packet)->isReceived = true; // the next check removes it
    PacketManager::Instance().OnRecv(data.Header, data.Result, data.DeserializeBody);
    onPacketRecv(data.Header, data.Result);
}

void NetPacketChecker::PacketError(PacketHeader header, const std::string& errorMsg) {
    auto packet = FindWaiting(header);
    if (packet != _packetDataList.end()) Remove(packet);
    PacketManager::Instance().OnError(header, errorMsg);
    onServiceNetworkError(header, errorMsg);
}

void NetPacketChecker::ServiceError(NetServiceType serviceType, ProtocolType protocolType,
                                    const std::string& errorMsg) {
    for (PacketHeader header : RemoveAllServicePacket(serviceType, protocolType))
        PacketManager::Instance().OnError(header, errorMsg);
    onSocketServiceDisConnectError(serviceType, protocolType);
}

void NetPacketChecker::ServiceDisConnectError(NetServiceType serviceType, ProtocolType protocolType) {
    ServiceError(serviceType, protocolType, "Socket disconnected.");
}

NetPacketChecker::PacketList::iterator NetPacketChecker::FindWaiting(PacketHeader header) {
    return std::ranges::find_if(_packetDataList,
                                [&](const auto& data) { return !data->isReceived && data->header == header; });
}

void NetPacketChecker::Remove(PacketList::iterator packet) {
    LoadingBlockUtility::Clear((*packet)->LoadingItem, false);
    _packetDataList.erase(packet);
}

void NetPacketChecker::RemoveAll() {
    ++_session;
    while (!_packetDataList.empty()) Remove(_packetDataList.begin());
}

std::vector<PacketHeader> NetPacketChecker::RemoveAllServicePacket(NetServiceType serviceType,
                                                                   ProtocolType protocolType) {
    std::vector<PacketHeader> waited;
    for (auto next = _packetDataList.begin(); next != _packetDataList.end();) {
        auto packet = next++;
        if ((*packet)->serviceType != serviceType || (*packet)->protocolType != protocolType) continue;
        if (!(*packet)->isReceived) waited.push_back((*packet)->header);
        Remove(packet);
    }
    return waited;
}

void NetPacketChecker::StartCheckTimeout() {
    _checkTimeoutCor.Stop();
    _checkTimeoutCor = StartGlobalTask(CheckTimeoutLoop());
}

Task<> NetPacketChecker::CheckTimeoutLoop() {
    co_await Wait::NextFrame();
    for (;;) {
        Errors::Guard("the end of a request", [this] { UpdatePacketList(); });
        co_await Wait::Seconds(CheckLoopWaitTime);
    }
}

// What hears of an error may send or drop requests itself, so the list is searched anew after each.
void NetPacketChecker::UpdatePacketList() {
    std::erase_if(_packetDataList, [](const auto& packet) { return packet->isReceived; });
    for (;;) {
        auto late = std::ranges::find_if(_packetDataList, [](const auto& packet) {
            return !packet->isReceived && Clock::RealTime() > packet->sendTime + Timeout;
        });
        if (late == _packetDataList.end()) return;
        PacketHeader header = (*late)->header;
        // Without its first answer the connection is of no use.
        if (header == PacketHeader(MAILBOX_MINOR::ConnectSession) || header == PacketHeader(CHAT_MINOR::Connect))
            NetworkUtility::DisConnectService((*late)->serviceType, (*late)->protocolType);
        PacketError(header, "TimeOut!"); // removes it
    }
}

int NetPacketChecker::CountAwaited(NetServiceType serviceType, ProtocolType protocolType) const {
    return static_cast<int>(std::ranges::count_if(_packetDataList, [&](const auto& packet) {
        return !packet->isReceived && packet->serviceType == serviceType && packet->protocolType == protocolType;
    }));
}
