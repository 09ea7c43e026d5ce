/*
 * Takes over the people to write to from the servers' contact data and keeps the recent ones in
 * order.
 */
#include "client/community/mail/UserTargetSelectorNetData.h"

using namespace Messages;

void UserTargetSelectorNetData::SetUserContactInfo(const UserContactInfo& info) {
    IsCouple = info.IsCouple;
    CoupleUserInfo = info.IsCouple ? std::optional(info.CoupleSimpleInfo) : std::nullopt;
    FriendList = info.FriendUserSimpleInfos;
    FamMemberList = info.FamUserSimpleInfos;
    RecentUserList = info.RecentUserSimpleInfos;
}

void UserTargetSelectorNetData::AddRecentUserList(const std::vector<UserSimple>& users) {
    // Holds for a known user who is named again: with A, B, C known and C written to, the list
    // becomes C, A, B.
    auto isNew = [&](const UserSimple& known) { return std::ranges::count(users, known.UserSeq, &UserSimple::UserSeq); };
    std::erase_if(RecentUserList, isNew);
    RecentUserList.insert(RecentUserList.begin(), users.begin(), users.end());
}
