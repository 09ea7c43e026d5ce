#pragma once

#include "protocol/Models.h"

// Somebody who was picked for a private chat.
struct InviteUserData {
    int64_t UserSeq = 0;
    std::string NickName;
    Messages::ProfileInfo ProfileInfo;
    int Level = 0;
    ::GenderType GenderType{};

    static InviteUserData Of(const Messages::UserSimple& user) {
        return {user.UserSeq, user.UserNick, user.ProfileInfo, user.Level, user.AvatarGender};
    }
};
