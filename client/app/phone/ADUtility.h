#pragma once

#include "engine/core/Action.h"

#include <string>

// Videos that the player watches for a reward.
namespace ADUtility {

// Whether there are no adverts here. With `useMsg` the player is told.
bool IsInvalidPlatform(bool useMsg);
// One of the two is called, once: with whether the player earned the reward, or with why there was no video. Where
// there are no adverts the player is told, and neither is.
void ShowRewardAD(Action<void(bool isRewarded)> rewardCallback, Action<void(std::string error)> errorCallback);

} // namespace ADUtility
