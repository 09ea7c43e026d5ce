#include "client/mall/ShoppingMallInfoNetData.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/ShoppingMallTables.h"
#include "client/net/NetworkUtility.h"

void ShoppingMallInfoNetData::SetGradeInfo(const Messages::ShoppingMallGradeInfo& gradeInfo) {
    CurShoppingMallGrade = static_cast<ShoppingMallGrade>(gradeInfo.Grade);
    ShoppingMallGradeStartTime = NetworkUtility::ToDateTime(gradeInfo.GradeFrDt);
    ShoppingMallGradeEndTime = NetworkUtility::ToDateTime(gradeInfo.GradeToDt);
    SeasonShoppingMallPoint = gradeInfo.SeasonPoint;
    SeasonScheduleId = gradeInfo.ScheduleId;
    TableRow<ShoppingMallGradeScheduleCSVData> season = CSVDataManager::SHOPPINGMALLGRADE_SCHEDULE.First(
        [this](const ShoppingMallGradeScheduleCSVData& row) { return row.Index == SeasonScheduleId; });
    if (!season) return;
    SeasonBenefitId = season->BenefitGroupId;
    SeasonConditionId = season->ConditionGroupId;
    SeasonStartTime = season->StartDateTime;
    SeasonEndTime = season->EndDateTime;
}
