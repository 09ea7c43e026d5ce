#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Models.h"

#include <map>
#include <optional>

// Who asks for a recipient.
enum class MailTargetOpenType : int { None, MailBox, Store };

// Whom the player may write to, or give something.
struct UserTargetSelectorNetData {
    void SetUserContactInfo(const Messages::UserContactInfo& info); // in place of all that was there
    void SetCoupleInfo(bool isCouple, const Messages::UserSimple& userSimple);
    void AddRecentUserList(std::vector<Messages::UserSimple> userList); // the last fifteen stay
    void Clear() { *this = {}; }

    bool IsCouple() const { return _coupleUserInfo.has_value(); }
    const std::optional<Messages::UserSimple>& CoupleInfo() const { return _coupleUserInfo; }
    std::vector<Messages::UserSimple> FriendList() const; // the partner first
    const std::vector<Messages::UserSimple>& FamMemberList() const { return _famMemberList; }
    const std::vector<Messages::UserSimple>& RecentUserList() const { return _recentUserList; }

    // Whether to ask the servers now; then not again for three seconds.
    bool CheckRefreshCondition(MailTargetOpenType openType);

private:
    std::map<MailTargetOpenType, DateTime> _delayTimes; // not before
    std::optional<Messages::UserSimple> _coupleUserInfo;
    std::vector<Messages::UserSimple> _friendList, _famMemberList, _recentUserList;
};
