/*
 * Puts the current grade next to the coming one, with the end of the season between them. All of
 * it is read once from the cached mall data when the popup opens.
 */
#include "client/mall/grade/PopShoppingMallNextGrade.h"

#include "client/app/language/LanguageUtility.h"
#include "client/lobby/GuideController.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/grade/ShoppingMallGradeCardUI.h"
#include "client/mall/grade/ShoppingMallGradeConditionUI.h"
#include "client/net/NetDataManager.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopShoppingMallNextGrade, _curGradeCard, _nextGradeCard, _centerSeasonEndTimeText, _seasonInfo,
         OnClickSeasonGuide)

void PopShoppingMallNextGrade::Open() {
    OpenPop();
    const ShoppingMallInfoNetData& mall = NetDataManager::ShoppingMallInfoNetData();
    _curGradeCard->Show(mall.CurShoppingMallGrade);
    _nextGradeCard->Show(mall.NextShoppingMallGrade);
    _centerSeasonEndTimeText->SetText(
        LanguageUtility::GetDescriptionFormat("shoppingmall_period_format", mall.SeasonEndTime.ToLocalTime()));
    // This part looks one grade further than the right-hand card: if the next grade has the value
    // 3, it measures the way to 4, up to MaxGrade.
    _seasonInfo->Show();
}

void PopShoppingMallNextGrade::OnClickSeasonGuide() {
    GuideController::Instance()->Show(GuideType::shoppinggrade_condition_guide_btn);
}
