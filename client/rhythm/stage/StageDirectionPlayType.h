#pragma once

#include "engine/core/Describe.h"

// What the game asks of its stage.
enum class StageDirectionPlayType : int { None, Intro, Reaction, Finish, Normal, ObserverEntranceInGame, Extreme };
DESCRIBED_ENUM(StageDirectionPlayType)
