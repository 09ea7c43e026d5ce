#pragma once

#include "client/net/BasePacket.h"
#include "protocol/GameRoom.h"

// A room, from entering it to the start of a dance. A request changes nothing by itself: everybody in the room, the
// player too, hears from the server what has changed.
class GameRoomPacket : public BasePacket {
public:
    GameRoomPacket();
    PendingRequest RequestEnterGameRoom(int roomID, const std::string& accessSecurityCode);
    PendingRequest RequestLeaveGameRoom();

    // The master's
    PendingRequest RequestCGiveGameRoomMaster(int slotIndex);
    PendingRequest RequestKickGameRoomDancer(int slotIndex);
    PendingRequest RequestKickGameRoomObserver(int64_t observerUserSeq);
    PendingRequest RequestChangeGameRoomOption(Messages::RoomSettingOptions option,
                                               const std::string& accessSecurityCode);
    PendingRequest RequestChangeRoomSlotState(int slotIndex, RoomSlotFlags slotState);
    PendingRequest RequestPreStartGameRoom();
    PendingRequest RequestSendGameRoomPromotion(const std::string& message);
    PendingRequest RequestSendGameRoomInvite(int64_t chatRoomSeq, int64_t userSeq, const std::string& message);

    // Everybody's
    PendingRequest RequestSetGameRoomTeamColor(TeamColor teamColor);
    PendingRequest RequestChangeGameReadyState(ReadyState readyState);
    PendingRequest RequestSendGameRoomUserReverseChange(int reverseNoteLevel);
    PendingRequest RequestGameRoomDancerToObserver();
    PendingRequest RequestGameRoomObserverToDancer();
    PendingRequest RequestPreStartInterrupt(); // to watch a game that runs already
    PendingRequest RequestSendChatMessage(const Messages::SendChatMessageData& messageData);

    // Parties and crews
    PendingRequest RequestGetWeddingPartyInfo();
    PendingRequest RequestGetLovePartyInfo();
    PendingRequest RequestGetLegendCrewInfo();
    PendingRequest RequestSetLegendCrewInfo(int64_t index);

    // Things in the room, and walking among them
    PendingRequest RequestSendGameRoomObjectInteractStart(int64_t userSeq, int64_t objectIndex);
    PendingRequest RequestSendGameRoomObjectInteractEnd(int64_t userSeq, int64_t objectIndex, float posX, float posZ,
                                                        float rotateY);
    PendingRequest RequestSendGameRoomUserMove(int64_t userSeq, float posX, float posZ, float rotateY);

private:
    void RecvSendChatMessage(const Messages::GameRoomSendChatMessageRes&) {} // it comes back as a notice
    void RecvNTFChatMessageReceived(const Messages::GameRoomChatMessageReceivedNtf& data);
};
