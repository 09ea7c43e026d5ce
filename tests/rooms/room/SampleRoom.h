#pragma once

#include "protocol/Room.h"

// A room with dancers of the game's own in the slots from 1 on; `playerSlot` is where the player dances himself, 0 when
// he watches. It is in the stores, as if the servers had told it.
struct SampleRoom {
    GameCategory category = GameCategory::DanceBattle;
    TeamSetting teamSetting = TeamSetting::Private;
    int slots = 6, dancers = 6, playerSlot = 1, observers = 0;

    void Enter() const;
};
