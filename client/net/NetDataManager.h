#pragma once

#include "client/lobby/PlayerInfo.h"
#include "engine/core/DateTime.h"

// What the servers have told, one store for each feature.
namespace NetDataManager {

PlayerInfo& PlayerData();

// Goes on in real time since the servers last set it.
DateTime ServerTime();
void SetServerTime(DateTime time);

} // namespace NetDataManager
