/*
 * Declares the packet class of the dance hall: public requests, and private handlers for what
 * comes back.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Channel.h"

// The dance hall with its channels.
class MainLobbyPacket : public BasePacket {
public:
    MainLobbyPacket();
    PendingRequest RequestEnterRidUvev();
    PendingRequest RequestLeaveRidUvev();

private:
    void RecvEnterRidUvev(const Messages::EnterRidUvevRes& data);
    // Nothing is stored on leaving; the constructor still registers this handler.
    void RecvLeaveRidUvev(const Messages::LeaveRidUvevRes&) {}
    void RecvNTFChannelUpdated(const Messages::ChannelUpdatedNtf& data);
};
