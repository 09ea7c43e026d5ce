#include "client/social/ChatManager.h"

DESCRIBE(ChatManager)

void ChatManager::DeactivaAllChat() {}
