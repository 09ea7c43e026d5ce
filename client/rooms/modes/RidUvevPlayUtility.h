#pragma once

#include "engine/task/Task.h"

#include <cstdint>

class GameModeAvatarController;
class RidUvevScoreUI;
namespace Messages {
struct RoomUserDancer;
}

// What all dances in a room have in common, the touch modes too: the scoreboard, the leader's place on the stage, and
// the end.
namespace RidUvevPlayUtility {

void InitializeScores(RidUvevScoreUI& scores); // for the dancers of the room; hidden until the dance begins
// The leader, or the leading team, comes to the front.
void UpdateScore(RidUvevScoreUI& scores, GameModeAvatarController& dancers, const Messages::RoomUserDancer& dancer,
                 int64_t totalScore);
void ShowLateScores(RidUvevScoreUI& scores, GameModeAvatarController& dancers); // to an observer who came later

// After the song: a dancer asks for the results, which arrive as RecvRidUvevResult. Who gets none isn't left waiting.
Task<> EndGame();
void LeaveWithoutResults(); // tells the player, and leads to the room

} // namespace RidUvevPlayUtility
