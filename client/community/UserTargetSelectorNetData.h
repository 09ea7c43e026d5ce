#pragma once

#include "protocol/Models.h"

#include <optional>

// Whom the player may write to.
struct UserTargetSelectorNetData {
    bool IsCouple = false;
    std::optional<Messages::UserSimple> CoupleUserInfo;
    std::vector<Messages::UserSimple> FriendList, FamMemberList, RecentUserList;

    void Clear() { *this = {}; }
};
