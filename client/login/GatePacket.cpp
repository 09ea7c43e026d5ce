/*
 * Asks the gate for its time and for a place in the queue, and spreads the answers over the shared
 * net data. The constructor ties each answer to its receiver; callers read the outcome from
 * NetDataManager, not from a return value.
 */
#include "client/login/GatePacket.h"

#include "client/login/ServerInfoNetData.h"
#include "client/login/ServerQueueNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"

using namespace Messages;

GatePacket::GatePacket() : BasePacket(MAJOR::Gateway) {
    Receive(&GatePacket::RecvServerTime);
    Receive(&GatePacket::RecvJoinWaitQueueTicket);
}

void GatePacket::RequestServerTime() { RequestPacket(ServerTimeReq(), false, false); }

void GatePacket::RequestJoinWaitQueueTicket(int appGroupId) {
    RequestPacket(JoinWaitQueueTicketReq{.AppGroupId = appGroupId});
}

void GatePacket::RecvServerTime(const ServerTimeRes& data) {
    NetDataManager::SetServerTime(NetworkUtility::ToDateTime(data.ServerTime));
}

void GatePacket::RecvJoinWaitQueueTicket(const JoinWaitQueueTicketRes& data) {
    ServerQueueNetData& queue = NetDataManager::ServerQueueNetData();
    queue.WaitQueueTicket = data.WaitQueueTicket;
    // The first ticket sets both counts alike, so the start count remains as the measure for later
    // progress.
    queue.StartWaitCount = queue.CurrentWaitCount = data.WaitCount;
    queue.ExpiryTime = NetworkUtility::ToDateTime(data.TicketExpireTicks);
    // With 12 waiting, both counts are 12 and QueueComplete stays as it was, so LoginProcess goes
    // on polling. With 0 the player is through, and this same answer brings the service servers.
    if (data.WaitCount > 0) return;
    queue.QueueComplete = true;
    NetDataManager::ServerInfoData().SetServerServiceInfo(data.ServiceServers);
}
