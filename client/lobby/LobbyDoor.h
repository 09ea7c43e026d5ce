#pragma once

#include "client/app/scenes/SceneType.h"

// The doors of the lobby. One to a scene that isn't built yet stays shut.
namespace LobbyDoor {

void Enter(SceneType sceneType);

} // namespace LobbyDoor
