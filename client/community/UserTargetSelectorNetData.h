#pragma once

#include "protocol/Models.h"

#include <optional>

// Whom the player may write to.
struct UserTargetSelectorNetData {
    bool IsCouple = false;
    std::optional<Messages::UserSimple> CoupleUserInfo;
    std::vector<Messages::UserSimple> FriendList, FamMemberList, RecentUserList;

    void SetUserContactInfo(const Messages::UserContactInfo& info);
    void AddRecentUserList(const std::vector<Messages::UserSimple>& users); // the newest first
    void Clear() { *this = {}; }
};
