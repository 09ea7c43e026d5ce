/*
 * Lets the player browse grades and seasons on two tabs, benefits and conditions. Tab, season
 * index and grade are the whole state: each handler changes its part and calls UpdateUI, which
 * redraws everything from them. Open must set the starting grade and the seasons before it selects
 * the first tab, because SelectTab draws straight away.
 */
#include "client/mall/grade/PopShoppingMallGradeDetailGuide.h"

#include "client/app/language/LanguageUtility.h"
#include "client/lobby/GuideController.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/grade/ShoppingMallGradeCardUI.h"
#include "client/mall/grade/ShoppingMallGradeTextList.h"
#include "client/net/NetDataManager.h"
#include "client/ui/widgets/CommonDropDown.h"

DESCRIBE_ENUM(PopShoppingMallGradeDetailGuide::TabType, None, Benefit, Condition)
DESCRIBE(PopShoppingMallGradeDetailGuide, _gradeCard, _periodDropdown, _leftBtn, _rightBtn, _scrollController,
         _emptyObject, SelectTab, OnClickLeft, OnClickRight, OnClickPeriodDropdown, OnClickGuide)

void PopShoppingMallGradeDetailGuide::Open(ShoppingMallGrade gradeType) {
    OpenPop();
    _openGrade = std::max(gradeType, ShoppingMallGradeType::Welcome);
    InitializeSeasons();
    SelectTab(TabType::Benefit);
}

void PopShoppingMallGradeDetailGuide::InitializeSeasons() {
    using LanguageUtility::GetDescription;
    const int64_t current = NetDataManager::ShoppingMallInfoNetData().SeasonScheduleId;
    std::vector<std::string> texts;
    // The next season is taken to have the id after the current one. A season without a table row
    // is left out of both lists, which keeps a dropdown index valid as an index into _seasons; if
    // only the next one exists, it stands at index 0.
    for (int64_t season : {current, current + 1})
        if (auto row = ShoppingMallGradeUtility::GetScheduleTableData(season)) {
            _seasons.push_back(row);
            texts.push_back(season == current ? GetDescription("shopping_grade_info_period_now")
                                              : GetDescription("shopping_grade_info_period_next"));
        }
    _periodDropdown->SetTexts(texts);
}

void PopShoppingMallGradeDetailGuide::SelectTab(TabType subTab) {
    // The initial tab is None, so the first call from Open gets past this check. A click on the
    // tab already shown keeps the grade and season chosen there.
    if (subTab == _curSelectTab) return;
    _curSelectTab = subTab;
    _season = 0;
    // Set without notification, as UpdateUI is called below once the grade has been reset, too.
    _periodDropdown->SetValueWithoutNotify(_season);
    _curGradeType = _openGrade;
    UpdateUI();
}

void PopShoppingMallGradeDetailGuide::Step(int direction) {
    // There is no range check here: the limits are kept by UpdateUI, which hides the left button
    // at Welcome and the right one at MaxGrade.
    _curGradeType = static_cast<ShoppingMallGrade>(static_cast<int>(_curGradeType) + direction);
    UpdateUI();
}

void PopShoppingMallGradeDetailGuide::OnClickPeriodDropdown(int dropdownIndex) {
    _season = dropdownIndex;
    UpdateUI();
}

void PopShoppingMallGradeDetailGuide::UpdateUI() {
    const bool isCondition = _curSelectTab == TabType::Condition;
    // Grades below Silver have no conditions to list, so the conditions tab shows the empty notice
    // in place of the list. On the benefits tab the list stays visible for them.
    const bool isEmpty = isCondition && _curGradeType < ShoppingMallGradeType::Silver;
    _gradeCard->Show(_curGradeType);
    _leftBtn->SetActive(_curGradeType > ShoppingMallGradeType::Welcome);
    _rightBtn->SetActive(_curGradeType < ShoppingMallGradeUtility::MaxGrade);
    _emptyObject->SetActive(isEmpty);
    _scrollController->GetObject().SetActive(!isEmpty);
    // If no season row was found, _seasons is empty and index 0 is out of range; the list is then
    // loaded with group id 0.
    const auto season = _season < std::ssize(_seasons) ? _seasons[_season] : nullptr;
    if (isCondition)
        _scrollController->LoadConditions(_curGradeType, season ? season->ConditionGroupId : 0);
    else
        _scrollController->LoadBenefits(_curGradeType, season ? season->BenefitGroupId : 0);
}

void PopShoppingMallGradeDetailGuide::OnClickGuide() {
    GuideController::Instance()->Show(_curSelectTab == TabType::Condition ? GuideType::shoppinggrade_condition_guide_btn
                                                                          : GuideType::shoppinggrade_reward_guide_btn);
}
