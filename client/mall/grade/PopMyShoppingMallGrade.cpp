/*
 * Shows the player's current grade on a line of all grades, with its period, the progress of the
 * season and one of three closing panels. Open keeps the contents hidden until Load has fetched
 * the grade info, then UpdateUI draws from the cached net data. After that the same task stays in
 * FollowSale for as long as a black membership is on sale, so that the panels change when the sale
 * ends. The click handlers only open other popups or a guide.
 */
#include "client/mall/grade/PopMyShoppingMallGrade.h"

#include "client/app/language/LanguageUtility.h"
#include "client/lobby/GuideController.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/mall/ShoppingMallMembershipNetData.h"
#include "client/mall/ShoppingMallPacket.h"
#include "client/mall/grade/PopBlackMembership.h"
#include "client/mall/grade/PopShoppingMallGradeDetailGuide.h"
#include "client/mall/grade/PopShoppingMallNextGrade.h"
#include "client/mall/grade/ShoppingMallGradeCardUI.h"
#include "client/mall/grade/ShoppingMallGradeConditionUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopMyShoppingMallGrade::GradeChangeUIInfo, GradeType, Card, Light)
DESCRIBE(PopMyShoppingMallGrade, _uiGroup, _changeUIGroup, _gradeInfoCard, _gradeInfoValidPeriodText, _gradeLine,
         _seasonInfo, _blackMembershipObject, _maxGradeObject, _defaultDesObject, OnClickGradeInfo,
         OnClickNextGradeInfo, OnClickSeasonGuide, OnClickBlackMembership)

static const ShoppingMallInfoNetData& Mall() { return NetDataManager::ShoppingMallInfoNetData(); }

void PopMyShoppingMallGrade::Open() {
    // Hidden before the popup opens, so that nothing outdated is seen while the request is under
    // way.
    _uiGroup->SetActive(false);
    OpenPop();
    StartTask(Load());
}

Task<> PopMyShoppingMallGrade::Load() {
    RequestResult result = co_await PacketManager::GetPacketProc<ShoppingMallPacket>().RequestGradeInfo();
    result.ShowLoss();
    // Without grade info there is nothing to draw, so the popup closes and the sale is not
    // followed.
    if (!result.IsSuccess()) co_return ClosePop();
    _uiGroup->SetActive(true);
    UpdateUI();
    co_await FollowSale();
}

static bool IsMembershipOnSale() {
    return NetDataManager::ShoppingMallMembershipNetData().IsActiveEventMembership(ItemShopFuncType::BlackMembership);
}

// The next sale may begin when one ends.
Task<> PopMyShoppingMallGrade::FollowSale() {
    // Checked again after each refresh: if the new info brings another running sale, its end is
    // awaited too; otherwise the task finishes.
    while (IsMembershipOnSale()) {
        co_await Wait::Until([] { return !IsMembershipOnSale(); });
        // Drawn at once, so the ended offer disappears without waiting for the servers. The second
        // call draws what their answer has changed, and is left out if the request fails.
        UpdateUI();
        if (co_await PacketManager::GetPacketProc<ShoppingMallPacket>().RequestMembershipInfo().Succeeds()) UpdateUI();
    }
}

void PopMyShoppingMallGrade::UpdateUI() {
    using namespace ShoppingMallGradeUtility;
    constexpr float Dim = 0.45f;
    const ShoppingMallGradeType grade = Mall().CurShoppingMallGrade;
    // The card below shows the unclamped grade; only the line needs a value within its ends, so
    // that exactly the step of the clamped grade is lit.
    const auto onLine = std::clamp(grade, ShoppingMallGradeType::Welcome, MaxGrade); // higher ones end the line, too
    for (const GradeChangeUIInfo& step : _changeUIGroup) {
        step.Card->Show(step.GradeType);
        step.Light->SetAlpha(step.GradeType == onLine ? 1 : Dim);
    }
    // Maps grade value 1 to 0 and MaxGrade to 1. If MaxGrade had the value 5, a grade of value 3
    // would give (3 - 1) / (5 - 1) = 0.5.
    _gradeLine->SetValue((static_cast<float>(onLine) - 1) / (static_cast<float>(MaxGrade) - 1));
    _gradeInfoCard->Show(grade);
    _gradeInfoValidPeriodText->SetText(
        LanguageUtility::GetDescriptionFormat("shopping_grade_period1", Mall().ShoppingMallGradeStartTime.ToLocalTime(),
                                              Mall().ShoppingMallGradeEndTime.ToLocalTime()));
    _seasonInfo->Show();

    const bool isOnSale = IsMembershipOnSale();
    // The three conditions exclude each other. A maximum grade takes precedence over a sale, so
    // its holder is not offered the membership; below it, the sale decides between the other two.
    _maxGradeObject->SetActive(IsMaxGrade(grade));
    _blackMembershipObject->SetActive(!IsMaxGrade(grade) && isOnSale);
    _defaultDesObject->SetActive(!IsMaxGrade(grade) && !isOnSale);
}

void PopMyShoppingMallGrade::OnClickGradeInfo() {
    if (auto popup = PopShoppingMallGradeDetailGuide::CreatePopup()) popup->Open(Mall().CurShoppingMallGrade);
}
void PopMyShoppingMallGrade::OnClickNextGradeInfo() {
    if (auto popup = PopShoppingMallNextGrade::CreatePopup()) popup->Open();
}
void PopMyShoppingMallGrade::OnClickSeasonGuide() {
    GuideController::Instance()->Show(GuideType::shoppinggrade_condition_guide_btn);
}
void PopMyShoppingMallGrade::OnClickBlackMembership() {
    if (auto popup = PopBlackMembership::CreatePopup()) popup->Open();
}
