#include "client/rooms/GameRoomPacket.h"

#include "client/net/NetDataManager.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"

using namespace Messages;

GameRoomPacket::GameRoomPacket() : BasePacket(MAJOR::GameRoom) {
    Receive(&GameRoomPacket::RecvSendChatMessage);
    Receive(&GameRoomPacket::RecvNTFChatMessageReceived);
}

static uint8_t Slot(int slotIndex) { return static_cast<uint8_t>(slotIndex); }

PendingRequest GameRoomPacket::RequestEnterGameRoom(int roomID, const std::string& accessSecurityCode) {
    return RequestPacket(EnterGameRoomReq{.RoomId = roomID, .AccessCode = accessSecurityCode});
}
PendingRequest GameRoomPacket::RequestLeaveGameRoom() { return RequestPacket(LeaveGameRoomReq()); }

PendingRequest GameRoomPacket::RequestCGiveGameRoomMaster(int slotIndex) {
    return RequestPacket(GiveGameRoomMasterReq{.DancerSlotIndex = Slot(slotIndex)});
}
PendingRequest GameRoomPacket::RequestKickGameRoomDancer(int slotIndex) {
    return RequestPacket(KickGameRoomDancerReq{.DancerSlotIndex = Slot(slotIndex)});
}
PendingRequest GameRoomPacket::RequestKickGameRoomObserver(int64_t observerUserSeq) {
    return RequestPacket(KickGameRoomObserverReq{.ObserverUserSeq = observerUserSeq});
}
PendingRequest GameRoomPacket::RequestChangeGameRoomOption(RoomSettingOptions option,
                                                           const std::string& accessSecurityCode) {
    option.StageRandom = option.StageIndex == 0;
    return RequestPacket(ChangeGameRoomOptionReq{.Option = std::move(option), .AccessCode = accessSecurityCode});
}
PendingRequest GameRoomPacket::RequestChangeRoomSlotState(int slotIndex, RoomSlotFlags slotState) {
    return RequestPacket(SetGameRoomDancerSlotStateReq{.DancerSlotIndex = Slot(slotIndex),
                                                       .SlotState = static_cast<uint8_t>(slotState)});
}
PendingRequest GameRoomPacket::RequestPreStartGameRoom() { return RequestPacket(PreStartGameRoomReq()); }
PendingRequest GameRoomPacket::RequestSendGameRoomPromotion(const std::string& message) {
    return RequestPacket(SendGameRoomPromotionReq{.Message = message});
}
PendingRequest GameRoomPacket::RequestSendGameRoomInvite(int64_t chatRoomSeq, int64_t userSeq,
                                                         const std::string& message) {
    return RequestPacket(SendGameRoomInviteReq{.ChatRoomSeq = chatRoomSeq, .UserSeq = userSeq, .Message = message});
}

PendingRequest GameRoomPacket::RequestSetGameRoomTeamColor(TeamColor teamColor) {
    return RequestPacket(SetGameRoomTeamColorReq{.TeamColor = static_cast<uint8_t>(teamColor)});
}
PendingRequest GameRoomPacket::RequestChangeGameReadyState(ReadyState readyState) {
    return RequestPacket(SetReadyGameRoomUserReq{.IsReady = readyState == ReadyState::Ready});
}
PendingRequest GameRoomPacket::RequestSendGameRoomUserReverseChange(int reverseNoteLevel) {
    return RequestPacket(SetRoomUserReverseLevelReq{.ReverseLevel = static_cast<uint8_t>(reverseNoteLevel)});
}
PendingRequest GameRoomPacket::RequestGameRoomDancerToObserver() {
    return RequestPacket(GameRoomDancerToObserverReq());
}
PendingRequest GameRoomPacket::RequestGameRoomObserverToDancer() {
    return RequestPacket(GameRoomObserverToDancerReq());
}
PendingRequest GameRoomPacket::RequestPreStartInterrupt() { return RequestPacket(PreStartInterruptReq()); }
PendingRequest GameRoomPacket::RequestSendChatMessage(const SendChatMessageData& messageData) {
    return RequestPacket(GameRoomSendChatMessageReq{.MessageData = messageData}, {.useLoading = false});
}

PendingRequest GameRoomPacket::RequestGetWeddingPartyInfo() { return RequestPacket(GetWeddingPartyInfoReq()); }
PendingRequest GameRoomPacket::RequestGetLovePartyInfo() { return RequestPacket(GetLovePartyInfoReq()); }
PendingRequest GameRoomPacket::RequestGetLegendCrewInfo() { return RequestPacket(GetLegendCrewInfoReq()); }
PendingRequest GameRoomPacket::RequestSetLegendCrewInfo(int64_t index) {
    return RequestPacket(SetLegendCrewInfoReq{.LegendCrewIndex = index});
}

static UserPosition Place(int64_t userSeq, float posX, float posZ, float rotateY) {
    UserPosition position{.PosX = posX, .PosZ = posZ, .RotateY = rotateY};
    position.UserSeq = userSeq;
    return position;
}
static UserSocialObject Use(int64_t userSeq, int64_t objectIndex) {
    UserSocialObject use{.ObjectIndex = objectIndex};
    use.UserSeq = userSeq;
    return use;
}
PendingRequest GameRoomPacket::RequestSendGameRoomObjectInteractStart(int64_t userSeq, int64_t objectIndex) {
    return RequestPacket(GameRoomUserInteractObjectStartReq{.UserData = Use(userSeq, objectIndex)});
}
PendingRequest GameRoomPacket::RequestSendGameRoomObjectInteractEnd(int64_t userSeq, int64_t objectIndex, float posX,
                                                                    float posZ, float rotateY) {
    GameRoomUserInteractObjectEndReq request{.UserData = Use(userSeq, objectIndex)};
    request.UserData.Position = Place(userSeq, posX, posZ, rotateY);
    return RequestPacket(request);
}
PendingRequest GameRoomPacket::RequestSendGameRoomUserMove(int64_t userSeq, float posX, float posZ, float rotateY) {
    return RequestPacket(GameRoomUserMoveReq{.UserPosition = Place(userSeq, posX, posZ, rotateY)});
}

void GameRoomPacket::RecvNTFChatMessageReceived(const GameRoomChatMessageReceivedNtf& data) {
    ChatNetData& chat = NetDataManager::ChatNetData();
    ChatMessageInfoPtr message = chat.AddChatRoomMessage(chat.GameChatRoomSeq(), data.Message);
    if (message && ChatManager::Instance()) ChatManager::Instance()->PushChat(message);
}
