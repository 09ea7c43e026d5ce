#pragma once

#include "client/net/BasePacket.h"
#include "client/net/messages/Session.h"

// The gate: which servers there are, and the queue before them.
class GatePacket : public BasePacket {
public:
    GatePacket();
    void RequestServerTime();
    void RequestJoinWaitQueueTicket(int appGroupId);

private:
    void RecvServerTime(const Messages::ServerTimeRes& data);
    void RecvJoinWaitQueueTicket(const Messages::JoinWaitQueueTicketRes& data);
};
