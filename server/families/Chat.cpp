#include "protocol/Chat.h"
#include "server/Answers.h"

using namespace Messages;

static void Connect(Caller& caller, const ConnectChatReq& request, ConnectChatRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
    answer.WorldChatRoom = {.ChatRoomSeq = 1, .Type = static_cast<uint8_t>(ChatRoomType::World)};
    answer.PromotionChatRoom = {.ChatRoomSeq = 2, .Type = static_cast<uint8_t>(ChatRoomType::Promotion)};
}

static const Answers answers(&Connect);
