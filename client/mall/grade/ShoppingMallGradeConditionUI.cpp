/*
 * Shows what is still needed for the grade above the one the player is due to get next. Show reads
 * the cached mall data, picks the target grade, and writes its condition as text and as a gauge.
 */
#include "client/mall/grade/ShoppingMallGradeConditionUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShoppingMallGradeConditionUI, _seasonInfoTitleText, _seasonInfoConditionText, _seasonInfoConditionPointObject,
         _gauge, _seasonInfoLessColorCode, _seasonInfoOverColorCode)

void ShoppingMallGradeConditionUI::Show() {
    using namespace ShoppingMallGradeUtility;
    const ShoppingMallInfoNetData& mall = NetDataManager::ShoppingMallInfoNetData();
    const ShoppingMallGradeType next = mall.NextShoppingMallGrade;
    // From a maximum grade there is no further step, so the target stays at MaxGrade.
    const auto target = IsMaxGrade(next) ? MaxGrade : static_cast<ShoppingMallGradeType>(static_cast<int>(next) + 1);
    _seasonInfoTitleText->SetText(
        LanguageUtility::GetDescriptionFormat("shopping_grade_next", GetGradeLanguage(target, /*kr=*/true)));
    // Text and points object are cleared first, so a target without conditions leaves no earlier
    // progress in view.
    _seasonInfoConditionText->SetText("");
    _seasonInfoConditionPointObject->SetActive(false);
    for (const auto& condition : GetConditionList(mall.SeasonConditionId, target)) { // the last one is shown
        const bool isPoints = condition->ConditionType == ShoppingMallGradeConditionType::ShoppingPoint;
        // Progress is known only for shopping points; a condition of another type counts as 0.
        const int amount = isPoints ? mall.SeasonShoppingMallPoint : 0;
        const bool isLess = amount < condition->Value;
        _seasonInfoConditionPointObject->SetActive(true);
        // With 300 of 1,000 points, only the 300 takes the "less" colour and the rest is white.
        // From 1,000 on, the whole text takes the "over" colour.
        _seasonInfoConditionText->SetText(Format(isLess ? "<color=#{0}>{1:n0}</color><color=#ffffff> / {2:n0}</color>"
                                                        : "<color=#{0}>{1:n0} / {2:n0}</color>",
                                                 isLess ? _seasonInfoLessColorCode : _seasonInfoOverColorCode, amount,
                                                 condition->Value));
        // The divisor is at least 1, so a condition of value 0 doesn't divide by zero. 300 of
        // 1,000 gives 0.3.
        _gauge->SetValue(static_cast<float>(amount) / static_cast<float>(std::max(condition->Value, 1)));
    }
}
