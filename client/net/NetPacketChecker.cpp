/*
 * Keeps the requests under way in one list and gives them their outcome: answered, lost or
 * discarded. SendPacket adds to the list; answers, errors and the timeout check take requests off
 * it before any listener runs. A loss goes through End, which has the player's data read anew
 * first when changesPlayer is set. The shared pointer's count tells whether a task still holds a
 * request, so a further copy kept anywhere would change what the player is shown. The list has no
 * lock, so whatever touches it belongs on the main thread.
 */
#include "client/net/NetPacketChecker.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/base/CommonDebug.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Clock.h"
#include "engine/core/Json.h"
#include "engine/task/TaskRunner.h"
#include "protocol/Message.h"
#include "protocol/PacketHeaderTable.h"
#include "protocol/Result.h"

constexpr float CheckLoopWaitTime = 0.5f;

// The record is moved over only after the text has been read, so a text that doesn't fit leaves
// DeserializeBody without a type. IsUnreadable then holds if Result says success; a failed Result
// is passed on without a record.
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

PendingRequest NetPacketChecker::SendPacket(NetServiceType serviceType, ProtocolType protocolType, PacketHeader header,
                                            RequestOptions options) {
    // While the loop doesn't run, each new request makes the check for late ones itself.
    if (!_checkTimeoutCor.IsRunning()) UpdatePacketList();
    auto packet = std::make_shared<PacketData>(serviceType, protocolType, header, options, Clock::RealTime());
    // The block holds the request only weakly: a shared copy would raise the use_count by which
    // ReportLoss and EndUpToDate tell whether somebody awaits it.
    if (options.useLoading && GameManager::IsAwake())
        LoadingBlockUtility::Loading(&GameManager::Instance().GetObject(), {[waiting = std::weak_ptr(packet)] {
            return waiting.expired() || waiting.lock()->outcome;
        }});
    _packetDataList.push_back(packet);
    // The pointer aims at the outcome but shares ownership of the whole packet, so it stays valid
    // after the packet has left the list.
    return PendingRequest({packet, &packet->outcome});
}

// Nobody has asked for a notice: one that can't be read is no loss that a screen could tell of.
static bool IsNotice(PacketHeader header) {
    const TypeInfo* type = PacketHeaderTable::GetTotalResType(header);
    return type && type->DerivesFrom(TypeOf<Messages::NtfBase>());
}

// An unreadable notice returns before TakeOldest, so it can't use up a waiting request. A readable
// message that nobody has asked for finds no packet, but still reaches its service and the scene.
void NetPacketChecker::RecvPacket(const NetResponseData& data) {
    if (data.IsUnreadable() && IsNotice(data.Header))
        return CommonDebug::LogWarning("The notice " + data.Header.ToString() + " can't be read.");
    Packet packet = TakeOldest([&](const PacketData& waiting) { return waiting.header == data.Header; });
    if (data.IsUnreadable()) return ReportLoss(packet, data.Header, NetResponseData::Unreadable);
    PacketManager::Instance().OnRecv(data.Header, data.Result, data.DeserializeBody);
    onPacketRecv(data.Header, data.Result);
    if (packet) packet->outcome = RequestResult::Answered(data.Header, data.Result);
}

void NetPacketChecker::PacketError(PacketHeader header, const std::string& errorMsg) {
    ReportLoss(TakeOldest([&](const PacketData& waiting) { return waiting.header == header; }), header, errorMsg);
}

// Of a change that got lost nobody hears but who awaits it: see BasePacket::RequestChange. And the scene doesn't tell
// the player of the loss of what he hasn't asked for.
void NetPacketChecker::ReportLoss(const Packet& packet, PacketHeader header, const std::string& errorMsg) {
    // The packet is off the list already, so disconnecting discards the service's other requests
    // but not this one.
    if (packet && packet->options.closesOnTimeout)
        NetworkUtility::DisConnectService(packet->serviceType, packet->protocolType);
    // If the count has changed by the end, a listener has told the player, and no second box is
    // needed.
    const int boxesBefore = MessageBoxUtility::RequestCount();
    if (!packet || !packet->options.changesPlayer) {
        // A count of 1 is the caller's own pointer: no task holds the request any more.
        const bool isWantedByNobody = packet && !packet->options.useLoading && packet.use_count() == 1;
        PacketManager::Instance().OnError(header, errorMsg);
        if (!isWantedByNobody) onServiceNetworkError(header, errorMsg);
    }
    if (packet) End(packet, errorMsg, MessageBoxUtility::RequestCount() != boxesBefore);
}

void NetPacketChecker::End(const Packet& lost, const std::string& errorMsg, bool isShown) {
    if (lost->options.changesPlayer)
        StartGlobalTask(EndUpToDate(lost, errorMsg, isShown));
    else
        lost->outcome = RequestResult::Lost(lost->header, errorMsg, isShown);
}

// The way to his scene begins first: what it shows goes before the stores are emptied, and he waits only once.
Task<> NetPacketChecker::EndUpToDate(Packet lost, std::string errorMsg, bool isShown) {
    struct Reading {
        int& count;
        Packet lost;
        RequestResult result;
        ~Reading() { // also when the player is led to the title meanwhile
            // The count goes down first, so that whoever goes on with the outcome doesn't find
            // this loss still counted in IsReadingAnew.
            --count;
            lost->outcome = result;
        }
    };
    const bool hasWaited = lost->options.useLoading;
    const bool isLedBack = hasWaited && !lost->options.keepsScreens && SceneLoader::EnterAnew();
    const PacketHeader header = lost->header;
    // The members are set from left to right and lost is empty afterwards, so what is needed of it
    // has been copied above.
    const Reading reading{++_readingAnew, std::move(lost), RequestResult::Lost(header, errorMsg, isShown || isLedBack)};
    if (isLedBack) {
        reading.lost->outcome = reading.result; // who awaits it ends with the scene: see ServerWait
        co_await Wait::Until(&SceneLoader::HasLeft);
        ForgetAnswers();
    }
    // Who still can't reach the servers has lost his session, whatever its connection says.
    if (!co_await ReadPlayerAnew()) co_return ServiceDisConnectError(NetServiceType::FrontEnd, ProtocolType::Tcp);
    co_await Wait::NextFrame(); // screens that stay close what isn't so any more before he reads of it
    // One owner is reading itself; a second one is a task that still holds the request.
    const bool isAwaited = !isLedBack && reading.lost.use_count() > 1; // who awaits it may have better words
    if (hasWaited && !isShown && !isAwaited) NetworkUtility::RecvPacketError(header, errorMsg);
}

// The listeners are all called before the first request ends, so a box shown by one of them counts
// for every lost request. The event fires even when no request was waiting.
void NetPacketChecker::ServiceError(NetServiceType serviceType, ProtocolType protocolType,
                                    const std::string& errorMsg) {
    const int boxesBefore = MessageBoxUtility::RequestCount();
    const std::vector<Packet> lost = TakeAll(serviceType, protocolType);
    for (const Packet& packet : lost)
        if (!packet->options.changesPlayer) PacketManager::Instance().OnError(packet->header, errorMsg);
    onSocketServiceDisConnectError(serviceType, protocolType);
    const bool isShown = MessageBoxUtility::RequestCount() != boxesBefore;
    for (const Packet& packet : lost) End(packet, errorMsg, isShown);
}

void NetPacketChecker::ServiceDisConnectError(NetServiceType serviceType, ProtocolType protocolType) {
    ServiceError(serviceType, protocolType, INetService::Disconnected);
}

void NetPacketChecker::RemoveAll() {
    // Counted on before the outcomes are given, so that an HTTP exchange still under way sees that
    // its session is over and drops its answer.
    ++_session;
    for (const Packet& packet : std::exchange(_packetDataList, {}))
        packet->outcome = RequestResult::Discarded(packet->header);
}

// Unlike ServiceError this calls no listener, and unlike RemoveAll it leaves the session as it is.
void NetPacketChecker::RemoveAllServicePacket(NetServiceType serviceType, ProtocolType protocolType) {
    for (const Packet& packet : TakeAll(serviceType, protocolType))
        packet->outcome = RequestResult::Discarded(packet->header);
}

// Null when none fits; callers use that to end their loops or to recognise a message without a
// request.
NetPacketChecker::Packet NetPacketChecker::TakeOldest(const std::function<bool(const PacketData&)>& isWanted) {
    auto found = std::ranges::find_if(_packetDataList, [&](const Packet& packet) { return isWanted(*packet); });
    if (found == _packetDataList.end()) return nullptr;
    Packet packet = std::move(*found);
    _packetDataList.erase(found);
    return packet;
}

std::vector<NetPacketChecker::Packet> NetPacketChecker::TakeAll(NetServiceType serviceType, ProtocolType protocolType) {
    std::vector<Packet> taken;
    while (Packet packet =
               TakeOldest([=](const PacketData& waiting) { return waiting.IsOf(serviceType, protocolType); }))
        taken.push_back(std::move(packet));
    return taken;
}

void NetPacketChecker::StartCheckTimeout() {
    // Without this a second call would leave two loops running side by side.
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

void NetPacketChecker::UpdatePacketList() {
    // The comparison is strict: with a Timeout of 60, a request sent at 100 is late once the clock
    // is past 160, and the loop finds it about half a second later. Each round searches anew,
    // since ReportLoss calls listeners that may change the list.
    auto isLate = [](const PacketData& waiting) { return Clock::RealTime() > waiting.sendTime + Timeout; };
    while (Packet late = TakeOldest(isLate)) ReportLoss(late, late->header, "TimeOut!");
}

// A lost request whose outcome still waits for the player's data is off the list and isn't
// counted.
int NetPacketChecker::CountAwaited(NetServiceType serviceType, ProtocolType protocolType) const {
    return static_cast<int>(std::ranges::count_if(
        _packetDataList, [=](const Packet& packet) { return packet->IsOf(serviceType, protocolType); }));
}
