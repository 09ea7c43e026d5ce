#pragma once

#include "client/app/scenes/SceneType.h"

// The connection to the battle server, on which the player's channel, his room and its dances lie.
namespace BattleConnection {

bool IsConnected();
void End();
// For a scene that can't go on without it: leads the player to that one, and tells him why. Does nothing on a way that
// he is on already.
void OnLost(SceneType refuge);

} // namespace BattleConnection
