#pragma once

#include "engine/core/OrderedMap.h"
#include "protocol/Friendships.h"

// The player's friends, and those who may become some, by user.
struct FriendNetData {
    OrderedMap<int64_t, Messages::UserFriendInfo> FrienduserList;
    OrderedMap<int64_t, Messages::UserSimpleInfo> FriendRequestList;  // he asked them
    OrderedMap<int64_t, Messages::UserSimpleInfo> FriendResponseList; // they asked him, and wait for an answer
    Messages::UserSimpleInfo FindFriendInfo;                          // found by the last search; user 0: nobody

    bool IsFriend(int64_t userSeq) const { return FrienduserList.Contains(userSeq); }
    bool IsFavorite(int64_t userSeq) const;
    bool IsFriendRequest(int64_t userSeq) const { return FriendRequestList.Contains(userSeq); }
    const Messages::UserFriendInfo* GetFriendInfo(int64_t userSeq) const { return FrienduserList.Find(userSeq); }
    OrderedMap<int64_t, Messages::UserFriendInfo> FavoriteFriendList() const;
    // Those who are in such a place: the later places first, then by grade and name.
    std::vector<int64_t> GetSortFollowFriendSeqList(const std::vector<SessionLocationType>& locationList) const;

    void AddFriendList(const Messages::UserFriendInfo& user); // who is a friend has no open request any more
    void RemoveFriendList(int64_t userSeq) { FrienduserList.Remove(userSeq); }
    void RemoveFindFriend() { FindFriendInfo = {}; }
    void Clear() { *this = {.FindFriendInfo = std::move(FindFriendInfo)}; }
};
