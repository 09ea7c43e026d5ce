/*
 * Keeps the grade tabs, the next grade's image, the stages and the rewards in step with one
 * selected grade. Opening the scene and pressing a tab both go through SetSelectDancerGrade, which
 * updates all of them. The marks for a passed grade are held back while a feast is due, until
 * EndFeast shows them.
 */
#include "client/stages/broadcast/promotion/DancerGradePromotionUI.h"

#include "client/data/tables/PlayerTables.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/DancerGradePromotion_DancerGradeScrollController.h"
#include "client/stages/broadcast/promotion/DancerGradePromotion_StageScrollController.h"
#include "engine/ui/Image.h"

DESCRIBE(DancerGradePromotionUI, _dancerGradeImage, _dancerGradeScroll, _rewards, _rewardClearObject, _stageScroll,
         OnClickDancerPromotionGuide)

void DancerGradePromotionUI::Open() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    // Taken once on opening; from here on only EndFeast resets it.
    _isFeastDue = player.HasPopOpenDancerGradeUp;
    const bool isPromotion = NetDataManager::DancerGradePromotionNetData().IsPromotionExecute;
    _dancerGradeScroll->LoadData();
    // Without an open promotion the selection falls on the player's PreDancerGrade instead of his
    // current one.
    SetSelectDancerGrade(isPromotion ? player.DancerGrade : player.PreDancerGrade, /*moveCell=*/true);
}

void DancerGradePromotionUI::SetSelectDancerGrade(int dancerGrade, bool moveCell) {
    _dancerGradeScroll->SelectDancerGrade(dancerGrade, moveCell);
    const TableRow<DancerGradeMasterCSVData> grade = DancerGradeUtility::GetDancerGradeInfo(dancerGrade);
    // The image belongs to the grade that the promotion leads to; without a table row, 0 is
    // passed.
    DancerGradeUtility::SetSpriteDancerGradeName(_dancerGradeImage, grade ? grade->NextDancerGrade : 0);
    _stageScroll->LoadData(dancerGrade);
    ShowRewards(dancerGrade);
    // This comes last, since it reads the grade from the stage list and the slots from the
    // rewards, both filled just above.
    ShowPassed();
}

void DancerGradePromotionUI::RefreshStages() { _stageScroll->RefreshContentList(); }

void DancerGradePromotionUI::EndFeast() {
    _isFeastDue = false;
    ShowPassed();
}

void DancerGradePromotionUI::ShowPassed() {
    const int dancerGrade = _stageScroll->DancerGrade();
    const bool isPassed = !_isFeastDue && NetDataManager::DancerGradePromotionNetData().IsClearPromotion(dancerGrade);
    _stageScroll->SetPassed(isPassed);
    // Without rewards there is nothing to mark, so the object stays hidden even for a passed
    // grade.
    _rewardClearObject->SetActive(isPassed && !_rewards->Slots().empty());
}

void DancerGradePromotionUI::ShowRewards(int dancerGrade) {
    TableRow<DancerGradeMasterCSVData> grade = DancerGradeUtility::GetDancerGradeInfo(dancerGrade);
    std::vector<Messages::GiftItemInfo> rewards;
    // Rewards are looked up under the next grade, not the selected one. Without a row the empty
    // list is still handed on, in place of the last selection's rewards.
    if (grade) rewards = DancerGradeUtility::GetDancerGradeRewardInfo(grade->NextDancerGrade);
    _rewards->SetItemList(ObtainItemInfo::ListOf(rewards));
}

void DancerGradePromotionUI::OnClickDancerPromotionGuide() {
    GuideController::Instance()->Show(GuideType::dancergrade_promotion_guide_btn);
}
