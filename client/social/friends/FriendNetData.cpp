/*
 * Answers questions about the friend list and keeps it apart from the open requests. Lookups go
 * through GetFriendInfo, and the lists returned are copies, so callers can change them freely.
 */
#include "client/social/friends/FriendNetData.h"

#include "engine/core/Text.h"

using namespace Messages;

static bool HasFavoriteFlag(const UserFriendInfo& user) { return HasFlag(user.Flags, FriendFlags::IsFavorite); }

bool FriendNetData::IsFavorite(int64_t userSeq) const {
    const UserFriendInfo* user = GetFriendInfo(userSeq);
    return user && HasFavoriteFlag(*user);
}

OrderedMap<int64_t, UserFriendInfo> FriendNetData::FavoriteFriendList() const {
    OrderedMap<int64_t, UserFriendInfo> favorites;
    for (const auto& [userSeq, user] : FrienduserList)
        if (HasFavoriteFlag(user)) favorites[userSeq] = user;
    return favorites;
}

std::vector<int64_t>
FriendNetData::GetSortFollowFriendSeqList(const std::vector<SessionLocationType>& locationList) const {
    auto isThere = [&](SessionLocationType location) {
        return std::ranges::find(locationList, location) != locationList.end();
    };
    // Pointers spare copying whole records while sorting; they hold because the friend list isn't
    // changed before the numbers are taken out.
    std::vector<const UserFriendInfo*> found;
    for (const auto& [userSeq, user] : FrienduserList)
        if (isThere(user.Session.Type)) found.push_back(&user);
    std::ranges::stable_sort(found, [](const UserFriendInfo* a, const UserFriendInfo* b) {
        // Higher SessionLocationType values come first, then lower UserGrade values, then the
        // name. A grade 2 friend thus precedes a grade 5 one in the same kind of place.
        if (a->Session.Type != b->Session.Type) return a->Session.Type > b->Session.Type;
        if (a->UserGrade != b->UserGrade) return a->UserGrade < b->UserGrade;
        return Text::Compare(a->UserNick, b->UserNick, "") < 0;
    });
    std::vector<int64_t> users;
    for (const UserFriendInfo* user : found) users.push_back(user->UserSeq);
    return users;
}

void FriendNetData::AddFriendList(const UserFriendInfo& user) {
    FriendRequestList.Remove(user.UserSeq);
    FriendResponseList.Remove(user.UserSeq);
    // Replaces the record if the user is already a friend, so this also serves to update one.
    FrienduserList[user.UserSeq] = user;
}
