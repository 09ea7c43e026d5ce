#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Room.h"

// The rooms of the channel.
struct RoomListNetData {
    OrderedMap<int, Messages::RoomSimpleInfo> RoomListData;
    std::vector<int> UpdateRoomList; // changed since they were last drawn
    std::vector<GameCategory> FilterGameCategoryList;

    void Clear() { *this = {.FilterGameCategoryList = std::move(FilterGameCategoryList)}; }
};
