// Which features don't want to be disturbed.
#include "client/ui/messages/NotificationMessage.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneControllManager.h"

bool NotificationMessage::FitsTheScene(SceneLocationType locationType) {
    const bool isDancing = GameManager::SceneCtr().CurrentScene() == SceneType::InGame;
    return locationType != SceneLocationType::MainLobby || !isDancing;
}
