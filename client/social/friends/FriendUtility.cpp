/*
 * Orders lists of users and keeps blocked people out of what the player sees, reading the shared
 * player and friend stores at each call.
 */
#include "client/social/friends/FriendUtility.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/friends/FriendNetData.h"
#include "engine/core/Text.h"

using Messages::UserSimpleInfo;

DESCRIBE_ENUM(FriendUISortType, NameSort, GradeSort, AccessDateSort)

void FriendUtility::Sort(UserList& users, FriendUISortType order) {
    auto isFirst = [order](const UserSimpleInfo& a, const UserSimpleInfo& b) {
        switch (order) {
        case FriendUISortType::GradeSort:
            // Grade decides first, then level, then experience, highest first: grade 5 level 3
            // comes before grade 5 level 2.
            return std::tie(a.UserGrade, a.Level, a.LevelExp) > std::tie(b.UserGrade, b.Level, b.LevelExp);
        case FriendUISortType::AccessDateSort: return a.ConnectTime > b.ConnectTime;
        default: return Text::Compare(a.UserNick, b.UserNick, "") < 0;
        }
    };
    // Stable, so users who compare equal keep the order they came in.
    std::ranges::stable_sort(users, isFirst);
}

bool FriendUtility::IsListed(const UserSimpleInfo& user) {
    return !NetDataManager::PlayerData().IsBlockUser(user.UserSeq);
}

bool FriendUtility::HasOpenRequest() {
    // A request from a blocked user does not count.
    return std::ranges::any_of(NetDataManager::FriendNetData().FriendResponseList,
                               [](const auto& request) { return IsListed(request.second); });
}
