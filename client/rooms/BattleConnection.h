#pragma once

#include "client/app/scenes/SceneType.h"

// The connection to the battle server, on which the player's channel, his room and its dances lie.
namespace BattleConnection {

bool IsConnected();
void End();
// For a scene that can't go on without it: leads the player to that one, and tells him why. On a way that he is on
// already it does nothing, so the next scene asks when it begins.
//
//     void ZivOzozEzudUvudScene::Start() { …; BattleConnection::CheckOnArrival(SceneType::VizErodEvazUzid); }
void OnLost(SceneType refuge);
void CheckOnArrival(SceneType refuge);

} // namespace BattleConnection
