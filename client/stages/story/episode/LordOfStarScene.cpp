/*
 * Loads the table of computer-played dancers before the star map opens, greets the player, and
 * drops the table again on leaving.
 */
#include "client/stages/story/episode/LordOfStarScene.h"

#include "client/data/TableDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/episode/LordOfStar_MainUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(LordOfStarScene, _map)

Task<> LordOfStarScene::Prepare() {
    // A failed load is reported, but the map still opens.
    if (!TableDataManager::LoadTable(TableDataManager::TableType::NpcProfile))
        MessageBoxUtility::MessageBoxConfirm("[LordOfStar.Open] NpcProfile Table is nullptr.");
    _map->Open();
    co_return;
}

Task<> LordOfStarScene::Greet() {
    // The popups are awaited, so the tutorial check below comes after them. They are left out
    // until the new player's tutorial is complete.
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) co_await StartSequencePopUp();
    NetDataManager::PlayerData().CheckUseApItem();
    TutorialUtility::CheckTutorialStart(TutorialType::LordOfStar);
}

void LordOfStarScene::SceneExit() {
    Base::SceneExit();
    TableDataManager::ClearTable(TableDataManager::TableType::NpcProfile);
}
