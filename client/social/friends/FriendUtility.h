#pragma once

#include "engine/core/Describe.h"
#include "engine/core/OrderedMap.h"
#include "protocol/Friendships.h"

enum class FriendUISortType : int { NameSort, GradeSort, AccessDateSort };
DESCRIBED_ENUM(FriendUISortType)

// The rules of friends.
namespace FriendUtility {

using UserList = std::vector<Messages::UserSimpleInfo>;
void Sort(UserList& users, FriendUISortType order);

// What a list shows: nobody whom the player has blocked.
template <class User> UserList Listed(const OrderedMap<int64_t, User>& users, FriendUISortType order);
bool IsListed(const Messages::UserSimpleInfo& user);

bool HasOpenRequest(); // somebody waits for the player's answer

} // namespace FriendUtility

template <class User>
FriendUtility::UserList FriendUtility::Listed(const OrderedMap<int64_t, User>& users, FriendUISortType order) {
    UserList listed;
    for (const auto& [userSeq, user] : users)
        if (IsListed(user)) listed.push_back(user);
    Sort(listed, order);
    return listed;
}
