#pragma once

#include "client/net/INetService.h"
#include "engine/core/DateTime.h"
#include "engine/task/Task.h"
#include "protocol/PacketHeader.h"
#include "protocol/Result.h"

// The network as the rest of the game uses it: the connections to the servers, at most one for each pair of server and
// transport, and what every answer has in common.
namespace NetworkUtility {

// The server from which every sign-in starts, and which names all others.
const std::string& GateURI();
void SetGateURI(std::string address);

// Makes a connection known; an earlier one of the pair stays as it is. The host of a TCP server is an IP address, that
// of any other its whole address. None when there can be no such connection. The pointer is good for this call only.
INetService* AddService(NetServiceType serviceType, ProtocolType protocolType, const std::string& host, int port,
                        const std::string& defaultEncryptKey);
INetService* GetService(NetServiceType serviceType, ProtocolType protocolType);
bool IsConnectedService(NetServiceType serviceType, ProtocolType protocolType);

void ConnectServiceAsync(NetServiceType serviceType, ProtocolType protocolType,
                         INetService::ConnectCallback resultCallback);
// The same for a task, over TCP. Both waits end with the connection, and have the limit of ServerWait.
struct ConnectResult {
    bool IsConnected;
    std::string ErrorMsg;
};
Task<ConnectResult> Connect(NetServiceType serviceType);
// For a notice, which no request awaits: until the condition holds. False when the connection has ended before.
//
//     if (!co_await NetworkUtility::WaitForNotice(NetServiceType::Battle, [this] { return _hasStarted; })) …
Task<bool> WaitForNotice(NetServiceType serviceType, std::function<bool()> hasArrived);

// What a TCP server answers to the first request is the key for everything after it.
void SetEncryptKey(NetServiceType serviceType, const std::string& encryptKey);
void DisConnectService(NetServiceType serviceType, ProtocolType protocolType);
void RemoveAndDisConnectService(NetServiceType serviceType, ProtocolType protocolType);
void DisConnectAll();
void ClearAllService(); // only the gate remains: every sign-in begins so

// The message for a result that has none of its own.
void RecvPacketResultError(PacketHeader header, int result);
void RecvPacketResultError(PacketHeader header, ResultName auto result) {
    RecvPacketResultError(header, ResultNumber(result));
}
void ShowRefusal(std::string_view languageKey);
// For an answer whose refusals have texts of their own; the others show their number.
//
//     if (result != SetCommentResult::Success)
//         return NetworkUtility::ShowRefusal(PLAYER_MINOR::SetComment, result,
//                                            {{SetCommentResult::TooLong, "error_comment_length_max"}});
template <ResultName Result>
void ShowRefusal(PacketHeader header, Result result, std::initializer_list<std::pair<Result, std::string_view>> texts) {
    for (const auto& [refusal, key] : texts)
        if (refusal == result) return ShowRefusal(key);
    RecvPacketResultError(header, result);
}
// The one for a request that gets no answer, from a screen that asked. It ends with the session.
void RecvPacketError(PacketHeader header, const std::string& errorMsg);
std::string DescribeLoss(PacketHeader header, const std::string& errorMsg); // its text
// Keeps a screen from asking for the same too often.
bool CheckRefreshPacket(PacketHeader header, float delaySec = 3);

// Points in time travel as ticks. Below 1 there is none: the earliest date.
constexpr DateTime ToDateTime(int64_t ticks) { return DateTime(ticks); }

} // namespace NetworkUtility
