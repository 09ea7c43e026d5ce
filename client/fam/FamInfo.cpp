/*
 * Fills a fam's card from the server's message and words its values through FamUtility. The base
 * part is set first, because the rest is taken over only if IsJoined holds afterwards.
 */
#include "client/fam/FamInfo.h"

#include "client/fam/FamUtility.h"
#include "client/net/NetworkUtility.h"

void FamInfo::Clear() {
    FamSimpleInfo::Clear();
    Level = 0;
    Exp = 0;
    Comments.clear();
    FamJoinType = SharedDefine_Fam::FamJoinType::None;
    MasterInfo.reset();
    CurrUser = MaxUser = 0;
    DailyFp = WeeklyFp = 0;
    RegDt = {};
}

void FamInfo::SetFamInfo(const Messages::FamInfo& fam) {
    SetFamSimpleInfo(fam);
    if (!IsJoined) return;
    Level = fam.Level;
    Exp = fam.Exp;
    Comments = fam.Comments;
    FamJoinType = fam.JoinType;
    // The master is built anew, so nothing of an earlier one remains in him.
    MasterInfo.emplace(fam.MasterInfo);
    CurrUser = fam.CurrUser;
    MaxUser = fam.MaxUser;
    DailyFp = fam.DailyFp;
    WeeklyFp = fam.WeeklyFp;
    RegDt = NetworkUtility::ToDateTime(fam.RegDt);
}

std::string FamInfo::GetLanguage_FamLevel() const { return FamUtility::GetLanguage_FamLevel(Level); }
// RegDt is kept as ToDateTime gave it and becomes local time only here, for display.
std::string FamInfo::GetLanguage_RegDt() const { return FamUtility::GetLanguage_RegDt(RegDt.ToLocalTime()); }
std::string FamInfo::GetLanguage_MemberCount() const { return FamUtility::GetLanguage_MemberCount(CurrUser, MaxUser); }
std::string FamInfo::GetLanguage_JoinType() const { return FamUtility::GetLanguage_FamJoinType(FamJoinType); }
