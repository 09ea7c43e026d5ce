/*
 * Loads the scene only if SceneControllManager has a name for it; otherwise nothing happens.
 */
#include "client/lobby/LobbyDoor.h"

#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"

void LobbyDoor::Enter(SceneType sceneType) {
    if (!SceneControllManager::GetSceneName(sceneType).empty()) SceneLoader::SceneLoad(sceneType);
}
