/*
 * Fills the row of grade tabs and passes a press on to the promotion UI. Each cell's content is
 * the plain grade number, by which selection and scrolling find it. A press doesn't select the tab
 * directly: it goes up to DancerGradePromotionUI, which comes back through SelectDancerGrade after
 * the other way round has been decided there.
 */
#include "client/stages/broadcast/promotion/DancerGradePromotion_DancerGradeScrollController.h"

#include "client/base/CommonUtility.h"
#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUI.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(DancerGradePromotion_DancerGradeScrollController)
DESCRIBE(DancerGradePromotion_DancerGradeScrollItem, _tabBtn, _selectObject, _noticeIconObject, _dancerGradeText,
         OnClickSelect)

void DancerGradePromotion_DancerGradeScrollController::LoadData() {
    std::vector<int> grades;
    // Grades without a promotion get no tab.
    for (TableRow<DancerGradeMasterCSVData> grade : DancerGradeUtility::GetDancerGradeMaster())
        if (grade->HasPromotion()) grades.push_back(grade->Grade);
    TableViewController<int>::LoadData(std::move(grades));
    ResetScrollPosition();
}

void DancerGradePromotion_DancerGradeScrollController::SelectDancerGrade(int dancerGrade, bool moveCell) {
    SelectContent(dancerGrade);
    // A pressed tab is in view already, so only a selection from elsewhere moves the list.
    if (moveCell) SortingCell(SortingCellType::Middle_ItemCenter, dancerGrade);
}

void DancerGradePromotion_DancerGradeScrollItem::UpdateContent(int dancerGrade) {
    // Kept for SelectContent and OnClickSelect, which need to know the cell's own grade.
    _curDancerGrade = dancerGrade;
    // At most the tab of the player's own grade gets the icon, and only during a promotion.
    _noticeIconObject->SetActive(NetDataManager::DancerGradePromotionNetData().IsOpenPromotion(dancerGrade));
    TableRow<DancerGradeMasterCSVData> grade = DancerGradeUtility::GetDancerGradeInfo(dancerGrade);
    TableRow<DancerGradeMasterCSVData> next;
    // If the row of grade 3 names 4 as the next, the tab for 3 bears the name and colour of 4.
    if (grade) next = DancerGradeUtility::GetDancerGradeInfo(grade->NextDancerGrade);
    if (!next) return;
    _dancerGradeText->SetText(next->DancerGradeName());
    _dancerGradeText->SetColor(CommonUtility::StringToColor(next->DancerGradeNameColor()));
}

void DancerGradePromotion_DancerGradeScrollItem::SelectContent(int dancerGrade) {
    // The selected tab can't be pressed again, which would load the same stages once more.
    _tabBtn->SetInteractable(dancerGrade != _curDancerGrade);
    _selectObject->SetActive(dancerGrade == _curDancerGrade);
}

void DancerGradePromotion_DancerGradeScrollItem::OnClickSelect() {
    GetComponentInParent<DancerGradePromotionUI>()->OnSelectDancerGrade(_curDancerGrade);
}
