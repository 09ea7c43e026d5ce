/*
 * Looks a dancer up by UserSeq; the pointer returned is valid only while PlayerData stays
 * unchanged.
 */
#include "client/rooms/modes/result/RidUvevResultData.h"

#include <algorithm>

const RidUvevResultPlayerData* RidUvevResultData::GetPlayerResultData(int64_t userSeq) const {
    auto found = std::ranges::find(PlayerData, userSeq, &RidUvevResultPlayerData::UserSeq);
    return found == PlayerData.end() ? nullptr : &*found;
}
