#pragma once

#include "client/data/tables/ShoppingMallTables.h"
#include "engine/core/DateTime.h"
#include "protocol/ShoppingMall.h"

// The player's grade in the costume mall, and the season that it belongs to.
struct ShoppingMallInfoNetData {
    struct BlackMemberInfo {
        Messages::UserSimple NetUserInfo;
        ShoppingMallGradeType GradeType{};
        GenderType Gender{};
    };
    ShoppingMallGradeType CurShoppingMallGrade{}, NextShoppingMallGrade{}; // next: as the servers reckon so far
    DateTime ShoppingMallGradeStartTime, ShoppingMallGradeEndTime;
    int64_t SeasonScheduleId = 0, SeasonBenefitId = 0, SeasonConditionId = 0;
    DateTime SeasonStartTime, SeasonEndTime;
    int SeasonShoppingMallPoint = 0;
    std::vector<BlackMemberInfo> TodayBlackMemberList;

    bool IsValidGradeExpireTime() const;
    bool IsValidSeasonTime() const;
    bool IsValidShoppingMallInfo() const { return IsValidGradeExpireTime() && IsValidSeasonTime(); } // he may buy

    // What the player hasn't been told yet. Asking counts as telling.
    bool CheckChangedGradePop() const;
    bool CheckGradeExpireTimeNextGradePop() const; // in the grade's last week, once a day

    void SetGradeInfo(const Messages::ShoppingMallGradeInfo& gradeInfo);
    void SetNextGradeInfo(ShoppingMallGradeType nextGrade) { NextShoppingMallGrade = nextGrade; }
    void SetTodayBlackMember(const std::vector<Messages::TodayBlackInfo>& list);
    void Clear() { *this = {}; }
};
