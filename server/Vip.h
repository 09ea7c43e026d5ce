#pragma once

#include "server/Caller.h"

enum class ItemGlobalBuffType : uint8_t;

// The points that the player has collected for his VIP grade.
struct VipPoints {
    RECORD(VipPoints)
    int64_t Points = 0;
};

// By how much the benefits of his grade raise what he earns; for Condition_Free, how much faster he recovers.
int GetVipPercent(Caller& caller, ItemGlobalBuffType earned);

// Raises the grade as far as the points lead; the client hears of it, and of the rewards that wait.
void AddVipPoints(Caller& caller, int64_t points);
