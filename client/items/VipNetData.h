#pragma once

#include <cstdint>
#include <vector>

// The player's VIP grade. It outlasts a new login.
struct VipNetData {
    int Vip = 0;
    int64_t VipValue = 0;                // points
    std::vector<int> RewardPossibleVips; // grades whose reward can be claimed
};
