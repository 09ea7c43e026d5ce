/*
 * Asks the gateway for the time, the servers and a place in the wait queue, and stores the answers
 * in NetDataManager's data for the login to read. The queue must be joined before a ticket can be
 * validated, because validation sends the stored ticket. A waiting answer replaces that ticket,
 * until the queue is passed and the list of servers is stored.
 */
#include "client/login/servers/GatePacket.h"

#include "client/login/LoginProcess.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/login/servers/ServerQueueNetData.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/storage/packages/AssetBundleManager.h"

using namespace Messages;

GatePacket::GatePacket() : BasePacket(MAJOR::Gateway) {
    Receive(&GatePacket::RecvServerTime, &GatePacket::RecvGetServers, &GatePacket::RecvJoinWaitQueueTicket,
            &GatePacket::RecvValidateWaitQueueTicket);
}

PendingRequest GatePacket::RequestServerTime() {
    return RequestPacket(ServerTimeReq(), {.useLoading = false, .isDefaultExtHeader = false});
}

PendingRequest GatePacket::RequestGetServers(OSType osType, const std::string& appVersion) {
    return RequestPacket(GetServerInfosReq{.OsType = osType, .AppVer = appVersion},
                         {.useLoading = false, .isDefaultExtHeader = false});
}

PendingRequest GatePacket::RequestJoinWaitQueueTicket(int appGroupId) {
    return RequestPacket(JoinWaitQueueTicketReq{.AppGroupId = appGroupId});
}

PendingRequest GatePacket::RequestValidateWaitQueueTicket() {
    return RequestPacket(
        ValidateWaitQueueTicketReq{.WaitQueueTicket = NetDataManager::ServerQueueNetData().WaitQueueTicket},
        {.useLoading = false});
}

void GatePacket::RecvServerTime(const ServerTimeRes& data) {
    NetDataManager::SetServerTime(NetworkUtility::ToDateTime(data.ServerTime));
}

// Testers have a gate of their own, which the login asks again.
static void UseGateOfTesters(const std::vector<ServiceServerInfo>& servers) {
    // The present gate goes first, so the new one can take its place. Server types other than gate
    // and chat are skipped here.
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Gate, ProtocolType::Http);
    for (const ServiceServerInfo& server : servers) {
        if (server.type == NetServiceType::Gate)
            NetworkUtility::AddService(server.type, server.protocolType, server.host, server.port,
                                       NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
        else if (server.type == NetServiceType::Chatting)
            NetDataManager::ChatNetData().SetServer(server.host, server.port);
    }
    NetDataManager::ServerInfoData().IsQcServers = true;
}

void GatePacket::RecvGetServers(const GetServerInfosRes& data) {
    // With an invalid app version nothing of the answer is used but the market address, which goes
    // to the login.
    if (data.IsInvalidAppVersion) return LoginProcess::Instance().MarketProcess(data.MarketUrl);
    NetDataManager::FrontEndNetData().RecvGateBundleVersion = data.BundleVersion;
    AssetBundleManager::Instance().SetSourceAssetBundleURL(data.BundleUrl);
    if (data.IsQcServers) UseGateOfTesters(data.ServiceServers);
}

static void PassQueue(const std::vector<ServiceServerInfo>& servers) {
    NetDataManager::ServerQueueNetData().QueueComplete = true;
    NetDataManager::ServerInfoData().SetServerServiceInfo(servers);
}

void GatePacket::RecvJoinWaitQueueTicket(const JoinWaitQueueTicketRes& data) {
    ServerQueueNetData& queue = NetDataManager::ServerQueueNetData();
    queue.WaitQueueTicket = data.WaitQueueTicket;
    // Validation later changes only CurrentWaitCount: joined at 40 and then told 10,
    // StartWaitCount still holds 40.
    queue.StartWaitCount = queue.CurrentWaitCount = data.WaitCount;
    queue.ExpiryTime = NetworkUtility::ToDateTime(data.TicketExpireTicks);
    // A count of 0 means nobody is ahead, and this answer already carries the servers, so no
    // validation is needed.
    if (data.WaitCount < 1) PassQueue(data.ServiceServers);
}

void GatePacket::RecvValidateWaitQueueTicket(WaitQueueTicketResult result, const ValidateWaitQueueTicketRes& data) {
    using enum WaitQueueTicketResult;
    ServerQueueNetData& queue = NetDataManager::ServerQueueNetData();
    // Cleared first, so each way out below leaves the queue unpassed unless PassQueue sets it
    // again.
    queue.QueueComplete = false;
    if (result == Refused || result == Unknown) return; // the login tells of these
    // Other results than these two are errors, reported before the stored ticket and count are
    // touched.
    if (result != Passed && result != StillWaiting)
        return NetworkUtility::RecvPacketResultError(GATEWAY_MINOR::ValidateWaitQueueTicket, result);
    queue.WaitQueueTicket = data.WaitQueueTicket;
    queue.CurrentWaitCount = data.WaitCount;
    // Only a ticket still waiting gets a new expiry time; a passed one brings the servers instead.
    if (result == Passed)
        PassQueue(data.ServiceServers);
    else
        queue.ExpiryTime = NetworkUtility::ToDateTime(data.TicketExpireTicks);
}
