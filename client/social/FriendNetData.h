#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Friendships.h"

// The player's friends, and those who may become some, by user.
struct FriendNetData {
    OrderedMap<int64_t, Messages::UserFriendInfo> FrienduserList;
    OrderedMap<int64_t, Messages::UserSimpleInfo> FriendRequestList;  // sent
    OrderedMap<int64_t, Messages::UserSimpleInfo> FriendResponseList; // received
    Messages::UserSimpleInfo FindFriendInfo;                          // found by the last search

    void Clear() { *this = {.FindFriendInfo = std::move(FindFriendInfo)}; }
};
