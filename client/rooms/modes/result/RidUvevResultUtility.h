#pragma once

#include "engine/core/Object.h"

class GameSystemBase;
namespace Messages {
struct IngameResultsNtf;
struct UserDancerGrade;
} // namespace Messages

// What the end of a dance changes for the player, and what its game shows of it.
namespace RidUvevResultUtility {

// False when they can't be understood. Rewards count also when the game is gone.
bool ReceiveResults(const Messages::IngameResultsNtf& results, const Ref<GameSystemBase>& game);
void SetDancerGrade(const Messages::UserDancerGrade& grade);

} // namespace RidUvevResultUtility
