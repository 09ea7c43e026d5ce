#pragma once

#include "client/guild/FamInfo.h"
#include "protocol/Models.h"

#include <optional>

// The player's own fam.
struct FamJoinNetData {
    FamInfo Fam;
    std::vector<Messages::FamUserInfo> MemberList;
    std::vector<Messages::UserSimpleInfo> WaitUserList; // who want to join
    std::optional<Messages::FamUserInfo> MyFamUserInfo;

    void SetFamInfo(const Messages::FamInfo& famInfo); // without a number the player has no fam
    bool IsJoinedFam() const { return Fam.IsJoined; }
    void Clear() { *this = {}; }
};
