#include "client/community/mail/UserTargetSelectorNetData.h"

#include "client/net/NetDataManager.h"

using namespace Messages;

static bool Contains(const std::vector<UserSimple>& users, int64_t userSeq) {
    return std::ranges::count(users, userSeq, &UserSimple::UserSeq) > 0;
}

void UserTargetSelectorNetData::SetUserContactInfo(const UserContactInfo& info) {
    SetCoupleInfo(info.IsCouple, info.CoupleSimpleInfo);
    _friendList = info.FriendUserSimpleInfos;
    _famMemberList = info.FamUserSimpleInfos;
    _recentUserList = info.RecentUserSimpleInfos;
}

void UserTargetSelectorNetData::SetCoupleInfo(bool isCouple, const UserSimple& userSimple) {
    _coupleUserInfo.reset();
    if (isCouple) _coupleUserInfo = userSimple;
}

void UserTargetSelectorNetData::AddRecentUserList(std::vector<UserSimple> userList) {
    constexpr size_t MaxCount = 15;
    std::ranges::stable_sort(userList, {}, &UserSimple::UserSeq);
    for (const UserSimple& user : _recentUserList)
        if (!Contains(userList, user.UserSeq)) userList.push_back(user);
    if (userList.size() > MaxCount) userList.resize(MaxCount);
    _recentUserList = std::move(userList);
}

std::vector<UserSimple> UserTargetSelectorNetData::FriendList() const {
    if (!IsCouple()) return _friendList;
    std::vector<UserSimple> list{*_coupleUserInfo};
    for (const UserSimple& user : _friendList)
        if (user.UserSeq != _coupleUserInfo->UserSeq) list.push_back(user);
    return list;
}

bool UserTargetSelectorNetData::CheckRefreshCondition(MailTargetOpenType openType) {
    constexpr double DelaySec = 3;
    DateTime& delayTime = _delayTimes[openType];
    const DateTime now = NetDataManager::ServerTime();
    if (delayTime >= now) return false;
    delayTime = now.AddSeconds(DelaySec);
    return true;
}
