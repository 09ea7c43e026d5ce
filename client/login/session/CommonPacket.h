#pragma once

#include "client/net/BasePacket.h"
#include "engine/task/Task.h"
#include "protocol/Session.h"

// What all socket servers have in common: they ask whether the client is still there, and they throw it out.
class CommonPacket : public BasePacket {
public:
    CommonPacket();

private:
    void RecvNTFPingCheck(int result, const Messages::PingCheckNtf& data);
    PendingRequest RequestPing(NetServiceType serviceType);
    void RecvPing(const Messages::PingRes& data) {}
    void RecvNTFKick(const Messages::KickNtf& data);
    static void KickProcess(KickReasonResult reason);
};
