#pragma once

#include "client/player/UserInfo.h"
#include "engine/core/DateTime.h"

#include <optional>

// The card of a fam.
struct FamInfo : FamSimpleInfo {
    int Level = 0;
    int64_t Exp = 0; // within the level
    std::string Comments;
    SharedDefine_Fam::FamJoinType FamJoinType{};
    std::optional<UserInfo> MasterInfo;
    int CurrUser = 0, MaxUser = 0;
    int DailyFp = 0, WeeklyFp = 0; // fam points
    DateTime RegDt;

    FamInfo() = default;
    explicit FamInfo(const Messages::FamInfo& fam) { SetFamInfo(fam); }
    void SetFamInfo(const Messages::FamInfo& fam); // without a number it is empty
    void Clear() override;

    std::string GetLanguage_FamLevel() const;
    std::string GetLanguage_RegDt() const;
    std::string GetLanguage_MemberCount() const;
    std::string GetLanguage_JoinType() const;
};
