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

PendingRequest GameRoomPacket::RequestSendChatMessage(const SendChatMessageData& messageData) {
    return RequestPacket(GameRoomSendChatMessageReq{.MessageData = messageData});
}

void GameRoomPacket::RecvNTFChatMessageReceived(const GameRoomChatMessageReceivedNtf& data) {
    ChatNetData& chat = NetDataManager::ChatNetData();
    ChatMessageInfoPtr message = chat.AddChatRoomMessage(chat.GameChatRoomSeq(), data.Message);
    if (message && ChatManager::Instance()) ChatManager::Instance()->PushChat(message);
}
