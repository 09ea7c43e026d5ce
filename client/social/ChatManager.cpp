/*
 * Describes the component; both methods return without doing anything.
 */
#include "client/social/ChatManager.h"

DESCRIBE(ChatManager)

void ChatManager::DeactivaAllChat() {}
void ChatManager::SetActivePopChatInGameEmoticon(bool, Action<void()>) {}
