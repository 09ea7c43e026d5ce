#pragma once

#include "protocol/Models.h"

// The crew against which a room dances.
struct LegendCrewNetData {
    std::vector<Messages::GiftItemInfo> RewardList;

    void Clear() { *this = {}; }
};
