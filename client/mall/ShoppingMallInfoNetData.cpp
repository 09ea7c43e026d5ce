/*
 * Takes in the grade that the servers send, looks up its season in the schedule table, and tells
 * by the server's clock whether grade and season still run. Each grade that arrives is also handed
 * to OffLineDataManager::ShoppingMallData, which decides whether the player has a change to see.
 * The two pop-up checks ask that same memory and mark a positive answer as used, so a second call
 * in a row gets false.
 */
#include "client/mall/ShoppingMallInfoNetData.h"

#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallOffLineData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/storage/local/OffLineDataManager.h"

bool ShoppingMallInfoNetData::IsValidGradeExpireTime() const {
    // The end itself no longer counts: at exactly ShoppingMallGradeEndTime the grade is over.
    return NetDataManager::ServerTime() < ShoppingMallGradeEndTime;
}
bool ShoppingMallInfoNetData::IsValidSeasonTime() const { return NetDataManager::ServerTime() < SeasonEndTime; }

bool ShoppingMallInfoNetData::CheckChangedGradePop() const {
    return OffLineDataManager::ShoppingMallData.UseGradeChangeAction();
}

bool ShoppingMallInfoNetData::CheckGradeExpireTimeNextGradePop() const {
    ShoppingMallOffLineData& memory = OffLineDataManager::ShoppingMallData;
    const DateTime now = NetDataManager::ServerTime();
    // With 6 days and 23 hours left the notice is due, with exactly 7 days it isn't yet. A refusal
    // here leaves the remembered day as it was.
    if (ShoppingMallGradeEndTime - now >= TimeSpan::FromDays(7) || !memory.CheckTodayNextGradePop(now)) return false;
    memory.UpdateTodayNextGradeCheckTime(now);
    return true;
}

void ShoppingMallInfoNetData::SetGradeInfo(const Messages::ShoppingMallGradeInfo& gradeInfo) {
    CurShoppingMallGrade = gradeInfo.Grade;
    ShoppingMallGradeStartTime = NetworkUtility::ToDateTime(gradeInfo.GradeFrDt);
    ShoppingMallGradeEndTime = NetworkUtility::ToDateTime(gradeInfo.GradeToDt);
    SeasonShoppingMallPoint = gradeInfo.SeasonPoint;
    SeasonScheduleId = gradeInfo.ScheduleId;
    if (auto season = ShoppingMallGradeUtility::GetScheduleTableData(SeasonScheduleId)) {
        SeasonBenefitId = season->BenefitGroupId;
        SeasonConditionId = season->ConditionGroupId;
        SeasonStartTime = season->StartDateTime;
        SeasonEndTime = season->EndDateTime;
    }
    // Has to come after the assignments above, since it passes on the fields and not the message.
    OffLineDataManager::ShoppingMallData.UpdateChangedShoppingMallGrade(CurShoppingMallGrade, ShoppingMallGradeEndTime,
                                                                        SeasonScheduleId, NetDataManager::ServerTime());
}

void ShoppingMallInfoNetData::SetTodayBlackMember(const std::vector<Messages::TodayBlackInfo>& list) {
    // The new list replaces the old one, so entering the mall again doesn't show members twice.
    TodayBlackMemberList.clear();
    for (const Messages::TodayBlackInfo& member : list)
        TodayBlackMemberList.push_back({.NetUserInfo = member.userSimpleInfo,
                                        .GradeType = static_cast<ShoppingMallGradeType>(member.shoppingMallGrade),
                                        .Gender = member.userSimpleInfo.AvatarGender});
}
