#pragma once

#include "protocol/Models.h"

// The crew against which a room dances.
struct LegendCrewNetData {
    int64_t LegendCrewRoomPopupIndex = 0; // the group that was shown last
    std::vector<Messages::GiftItemInfo> RewardList;

    void Clear() { *this = {}; }
};
