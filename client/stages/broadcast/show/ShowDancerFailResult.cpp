/*
 * Creates the popup for a failed stage and, once the base class has done its part in ShowDancer,
 * starts the same kind of viewer chat as before the stage.
 */
#include "client/stages/broadcast/show/ShowDancerFailResult.h"

#include "client/data/tables/BroadcastTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/show/chat/AIChat.h"

DESCRIBE(ShowDancerFailResult, _aiChat)

Ref<ShowDancerFailResult> ShowDancerFailResult::CreatePopup() {
    return CreateFrom<ShowDancerFailResult>("Popup/InGameResult/Pop_ShowDancerFailResultUI");
}

void ShowDancerFailResult::ShowDancer() {
    ShowDancerResultBase::ShowDancer();
    _aiChat->StartChat(NetDataManager::PlayerData().NickName, ShowDancerChatType::Ingame);
}
