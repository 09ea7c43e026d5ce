/*
 * Offers the requests a player can make about a room and keeps the handlers for what comes back
 * private. A caller gets a PendingRequest, but the outcome shows elsewhere: in the shared room
 * state, in messages on screen or in leaving the room. The constructor ties each handler to its
 * message, so a new message needs a handler declared here and an entry there. Message types come
 * from the protocol header, sending and registering from BasePacket.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/GameRoom.h"

// A room, from entering it to the start of a dance. A request changes nothing by itself: everybody in the room, the
// player too, hears from the server what has changed.
class GameRoomPacket : public BasePacket {
public:
    // Registers the handlers, so an object must exist before answers or notices can be handled.
    GameRoomPacket();
    // On success the room detail is stored and the chat learns its users; a refusal only shows a
    // message.
    PendingRequest RequestEnterGameRoom(int roomID, const std::string& accessSecurityCode);
    PendingRequest RequestLeaveGameRoom();

    // The master's
    PendingRequest RequestCGiveGameRoomMaster(int slotIndex);
    PendingRequest RequestKickGameRoomDancer(int slotIndex);
    PendingRequest RequestKickGameRoomObserver(int64_t observerUserSeq);
    // StageRandom is overwritten from StageIndex, so callers choose a random stage with index 0
    // and need not set the flag.
    PendingRequest RequestChangeGameRoomOption(Messages::RoomSettingOptions option,
                                               const std::string& accessSecurityCode);
    PendingRequest RequestChangeRoomSlotState(int slotIndex, RoomSlotFlags slotState);
    PendingRequest RequestPreStartGameRoom();
    PendingRequest RequestSendGameRoomPromotion(const std::string& message);
    // Takes a chat room and a user besides the text, and can be refused because either side
    // already has too many chat rooms.
    PendingRequest RequestSendGameRoomInvite(int64_t chatRoomSeq, int64_t userSeq, const std::string& message);

    // Everybody's
    PendingRequest RequestSetGameRoomTeamColor(TeamColor teamColor);
    // ReadyState::Ready is sent as true, any other state as false.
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
    // Takes effect in the room state only when the notice about the changed crew arrives.
    PendingRequest RequestSetLegendCrewInfo(int64_t index);

    // Things in the room, and walking among them
    PendingRequest RequestSendGameRoomObjectInteractStart(int64_t userSeq, int64_t objectIndex);
    // Needs the place where the user stands after letting go of the object, which the start does
    // not ask for.
    PendingRequest RequestSendGameRoomObjectInteractEnd(int64_t userSeq, int64_t objectIndex, float posX, float posZ,
                                                        float rotateY);
    PendingRequest RequestSendGameRoomUserMove(int64_t userSeq, float posX, float posZ, float rotateY);

private:
    template <class Res> void RecvNothing(const Res&) {} // a notice tells everybody, the player too
    // Expands to one handler for each type in the list, so a plain room change needs no method of
    // its own, just its name in the constructor's list.
    template <class... Ntf> void ReceiveRoomChanges() { Receive(&GameRoomPacket::RecvNTFRoomChanged<Ntf>...); }
    // This and RecvNTFUserChanged are defined in GameRoomPacket.cpp, so they can be instantiated
    // only there, which the constructor does.
    template <class Ntf> void RecvNTFRoomChanged(const Ntf& data);
    template <class Ntf> void RecvNTFUserChanged(const Ntf& data);

    // Handlers of answers come in two shapes. Those with a result parameter decide between success
    // and refusal themselves; those without one see only the data.
    void RecvEnterGameRoom(Messages::EnterGameRoomResult result, const Messages::EnterGameRoomRes& data);
    void RecvLeaveGameRoom(const Messages::LeaveGameRoomRes& data);
    void RecvGiveGameRoomMaster(Messages::GameRoomMasterResult result, const Messages::GiveGameRoomMasterRes& data);
    void RecvKickGameRoomDancer(Messages::GameRoomMasterResult result, const Messages::KickGameRoomDancerRes& data);
    void RecvKickGameRoomObserver(Messages::GameRoomMasterResult result, const Messages::KickGameRoomObserverRes& data);
    // Stores the access code only; the options come with a notice.
    void RecvChangeGameRoomOption(const Messages::ChangeGameRoomOptionRes& data);
    void RecvGameRoomDancerToObserver(Messages::DancerToObserverResult result,
                                      const Messages::GameRoomDancerToObserverRes& data);
    void RecvGameRoomObserverToDancer(Messages::ObserverToDancerResult result,
                                      const Messages::GameRoomObserverToDancerRes& data);
    void RecvPreStartGameRoom(Messages::PreStartGameRoomResult result, const Messages::PreStartGameRoomRes& data);
    // On success it stores the same settings that RecvNTFPreStartGameRoom stores for a regular
    // start.
    void RecvPreStartInterrupt(Messages::PreStartInterruptResult result, const Messages::PreStartInterruptRes& data);
    void RecvSendChatMessage(Messages::GameRoomChatResult result, const Messages::GameRoomSendChatMessageRes& data);
    void RecvSendGameRoomPromotion(Messages::GameRoomPromotionResult result,
                                   const Messages::SendGameRoomPromotionRes& data);
    void RecvSendGameRoomInvite(Messages::GameRoomInviteResult result, const Messages::SendGameRoomInviteRes& data);
    void RecvGetWeddingPartyInfo(const Messages::GetWeddingPartyInfoRes& data);
    void RecvGetLovePartyInfo(const Messages::GetLovePartyInfoRes& data);
    void RecvObjectInteractStart(Messages::InteractObjectStartResult result,
                                 const Messages::GameRoomUserInteractObjectStartRes& data);
    void RecvObjectInteractEnd(Messages::InteractObjectEndResult result,
                               const Messages::GameRoomUserInteractObjectEndRes& data);
    void RecvGetLegendCrewInfo(const Messages::GetLegendCrewInfoRes& data);

    // From here on come notices, which arrive without a request from this player and so carry no
    // result.
    void RecvNTFAcquireGameRoomMaster(const Messages::AcquireGameRoomMasterNtf& data);
    // Reaches everybody in the room; only the player it names goes on to leave. The observers'
    // version works the same way, with a list of users.
    void RecvNTFKickGameRoomDancer(const Messages::KickGameRoomDancerNtf& data);
    void RecvNTFKickGameRoomObserver(const Messages::KickGameRoomObserverNtf& data);
    void RecvNTFGameRoomRemoved(const Messages::GameRoomRemovedNtf& data);
    // Can arrive while the room scene is still loading, and then raises a flag in the room state
    // besides storing the settings.
    void RecvNTFPreStartGameRoom(const Messages::PreStartGameRoomNtf& data);
    void RecvNTFChatMessageReceived(const Messages::GameRoomChatMessageReceivedNtf& data);
    void RecvNtfWeddingPartyInfoChanged(const Messages::ChangedWeddingPartyInfoNtf& data);
    void RecvNtfLovePartyInfoChanged(const Messages::ChangedLovePartyInfoNtf& data);
    void RecvNtfLegendCrewInfoChanged(const Messages::LegendCrewInfoChangedNtf& data);
};
