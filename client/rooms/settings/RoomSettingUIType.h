#pragma once

#include "engine/core/Describe.h"

// The pages of a room's settings.
enum class RoomSettingUIType : int { None, Default, Music, DifficultyAndTeam, Stage };
DESCRIBED_ENUM(RoomSettingUIType)
