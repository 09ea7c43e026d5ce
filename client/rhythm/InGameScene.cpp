#include "client/rhythm/InGameScene.h"

#include "client/rhythm/GameSystemBase.h"

DESCRIBE(InGameScene)

void InGameScene::PushChatMessage(int slotIndex, const std::string& message) {}
void InGameScene::PushChatEmoticon(int slotIndex, int64_t emoticonIndex) {}
