/*
 * Decides how a typed message leaves the client, depending on the room. Send looks up the room and
 * passes a GameRoom message to GameRoomPacket, turns the first message of a temp room into a
 * request to create it, and sends the rest through ChatPacket. True means that a request was
 * handed over, not that the server took it.
 */
#include "client/social/chat/ChatSender.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "protocol/Limits.h"

using namespace Messages;

static ChatPacket& Service() { return PacketManager::GetPacketProc<ChatPacket>(); }

static bool SendToDance(SendChatMessageData message) {
    // The message goes out only in these two scenes; elsewhere the player gets a snack message
    // instead.
    const SceneType scene = GameManager::SceneCtr().CurrentScene();
    if (scene != SceneType::InGame && scene != SceneType::ZivOzozEzudUvud) {
        SnackMessageUtility::SnackMessageClear();
        SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_input_exception_notpvp"));
        return false;
    }
    std::string text;
    // A text that holds a motion command is replaced by a motion message with the same text. -1
    // means no command was found, and then the message goes out as it was.
    if (message.Type == ChatMessageType::Text && message.ReadTextData(text))
        if (int64_t motion = ChatUtility::GetCheckMotionCommandByMessage(text); motion != -1)
            message = SendChatMessageData::CreateMotionTextData(motion, text);
    PacketManager::GetPacketProc<GameRoomPacket>().RequestSendChatMessage(message);
    return true;
}

// The server makes the room with its first message.
static bool CreateRoom(const UserChatRoomInfo& room, const SendChatMessageData& message) {
    // Temp rooms don't count, so the one about to be created doesn't use up its own place.
    // Reaching the limit exactly already refuses.
    if (NetDataManager::ChatNetData().GetUserChatRoomCountIgnoreTemp() >= Limits::ChatRooms) {
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("chat_room_max"));
        return false;
    }
    std::vector<int64_t> others;
    for (const ChatUser& user : room.GetOtherUserList()) others.push_back(user.Data.UserSeq);
    Service().RequestCreateUserChatRoom("", others, message);
    return true;
}

bool ChatSender::InviteBack(ChatRoomInfo& room) {
    if (!room.LastedUserData() || !ChatUtility::CheckConnection()) return false;
    Service().RequestInviteUserChatRoom(room.ChatRoomSeq(), {room.LastedUserData()->UserSeq});
    // Forgotten as soon as the request is out, so the following messages don't invite him again.
    room.SetLastedUserData({});
    return true;
}

bool ChatSender::Send(int64_t chatRoomSeq, SendChatMessageData message) {
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(chatRoomSeq);
    if (!room) return false;
    // Comes before the connection check, because this path doesn't use the chat server.
    if (room->ChatRoomType() == ChatRoomType::GameRoom) return SendToDance(std::move(message));
    if (!ChatUtility::CheckConnection()) return false;
    if (room->ChatRoomType() == ChatRoomType::World && !ChatManager::Instance()->IsSendMessage()) return false;
    // Must come before InviteBack and the normal send, which both need a room that the server
    // knows.
    if (auto own = std::dynamic_pointer_cast<UserChatRoomInfo>(room); own && own->IsTempChatRoom())
        return CreateRoom(*own, message);
    // The result is ignored on purpose: with nobody to invite, the message is sent all the same.
    InviteBack(*room);
    Service().RequestSendChatMessage(chatRoomSeq, message);
    return true;
}
