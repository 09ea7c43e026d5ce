#pragma once

#include "client/net/BasePacket.h"
#include "protocol/GameRoom.h"

// A room, from entering it to the start of a dance.
class GameRoomPacket : public BasePacket {
public:
    GameRoomPacket();
    PendingRequest RequestSendChatMessage(const Messages::SendChatMessageData& messageData);

private:
    void RecvSendChatMessage(const Messages::GameRoomSendChatMessageRes&) {} // it comes back as a notice
    void RecvNTFChatMessageReceived(const Messages::GameRoomChatMessageReceivedNtf& data);
};
