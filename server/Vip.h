#pragma once

#include "server/Caller.h"

// The points that the player has collected for his VIP grade.
struct VipPoints {
    RECORD(VipPoints)
    int64_t Points = 0;
};

// Raises the grade as far as the points lead; the client hears of it, and of the rewards that wait.
void AddVipPoints(Caller& caller, int64_t points);
