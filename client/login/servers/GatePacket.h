/*
 * Declares the talk with the gate: ask its time, fetch the server groups, take a ticket for the
 * queue and have that ticket checked. A request gives back a PendingRequest, and the answer has a
 * Recv method of the same name. Checking the ticket also hands its handler a result code.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Session.h"

// The gate: which servers there are, and the queue before them.
class GatePacket : public BasePacket {
public:
    GatePacket();
    PendingRequest RequestServerTime();
    PendingRequest RequestGetServers(OSType osType, const std::string& appVersion);
    PendingRequest RequestJoinWaitQueueTicket(int appGroupId);
    PendingRequest RequestValidateWaitQueueTicket();

private:
    void RecvServerTime(const Messages::ServerTimeRes& data);
    void RecvGetServers(const Messages::GetServerInfosRes& data);
    void RecvJoinWaitQueueTicket(const Messages::JoinWaitQueueTicketRes& data);
    void RecvValidateWaitQueueTicket(Messages::WaitQueueTicketResult result,
                                     const Messages::ValidateWaitQueueTicketRes& data);
};
