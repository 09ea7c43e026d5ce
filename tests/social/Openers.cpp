/*
 * Lets a script open the full chat by name. It connects to the chat first and shows the world's
 * room only if that succeeds; the work goes on as a global task after the opener has returned.
 */
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "engine/task/TaskRunner.h"
#include "tests/playing/Opener.h"

static Task<> OpenChat() {
    if (co_await ChatUtility::Connect())
        ChatManager::Instance()->PopChatRoom()->OpenPop(NetDataManager::ChatNetData().WorldChatRoomSeq());
}
static const Opener chat("PopChatRoom", [] { StartGlobalTask(OpenChat()); });
