#pragma once

#include "engine/task/Task.h"

#include <cstdint>

class GameModeAvatarController;
class RidUvevScoreUI;
struct RidUvevResultData;

// What all dances in a room have in common, the touch modes too: the scoreboard, the leader's place on the stage, and
// the end.
namespace RidUvevPlayUtility {

void InitializeScores(RidUvevScoreUI& scores); // for the dancers of the room; hidden until the dance begins
// The leader, or the leading team, comes to the front.
void UpdateScore(RidUvevScoreUI& scores, GameModeAvatarController& dancers, int slotIndex, int64_t userSeq,
                 int64_t totalScore);
// What everybody had reached when an observer came.
void ShowLateScores(RidUvevScoreUI& scores, GameModeAvatarController& dancers);

// After the song: a dancer asks for the results, and nobody waits for them in vain. They arrive as RecvRidUvevResult.
// Run it as a task of the game system.
Task<> EndGame();
void LeaveToRoom(); // with a box that says that there are no results

} // namespace RidUvevPlayUtility
