#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Models.h"

// The player's grade in the costume mall.
struct ShoppingMallInfoNetData {
    struct BlackMemberInfo {
        Messages::UserSimple NetUserInfo;
        ShoppingMallGrade GradeType{};
        GenderType Gender{};
    };
    ShoppingMallGrade CurShoppingMallGrade{}, NextShoppingMallGrade{};
    DateTime ShoppingMallGradeStartTime, ShoppingMallGradeEndTime;
    int64_t SeasonScheduleId = 0, SeasonBenefitId = 0, SeasonConditionId = 0;
    DateTime SeasonStartTime, SeasonEndTime;
    int SeasonShoppingMallPoint = 0;
    std::vector<BlackMemberInfo> TodayBlackMemberList;

    void SetGradeInfo(const Messages::ShoppingMallGradeInfo& gradeInfo);
    void Clear() { *this = {}; }
};
