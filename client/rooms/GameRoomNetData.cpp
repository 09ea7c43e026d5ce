#include "client/rooms/GameRoomNetData.h"

std::optional<int> GameRoomNetData::GetPlayUserSlot(int64_t userSeq) const {
    for (const auto& [slot, dancer] : PlaySlotData)
        if (dancer.HasUserValue && dancer.UserInfo.UserSeq == userSeq) return slot;
    return std::nullopt;
}
