/*
 * Shows the tutorial's costume with the periods it is offered for, and takes it by asking for the
 * tutorial to be completed instead of buying it. Open fills the popup, preselects a period and
 * hands over to StartTutorial, which registers two buttons as targets and starts a waiting task.
 * That task, not the buy button, closes the popup and leads on to the next step once HasTutorial
 * turns false.
 */
#include "client/mall/tutorial/PopTutorialCostumeBuy.h"

#include "client/avatar/CostumeUtility.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/ShoppingMallProductUtility.h"
#include "client/mall/buy/CostumeOfferUI.h"
#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(PopTutorialCostumeBuy::PeriodButton, Period, Button)
DESCRIBE(PopTutorialCostumeBuy, _baseItemSlotUI, _offer, _periodBtnInfos, _tutorial_periodBtnObject,
         _tutorial_buyBtnObject, SelectPeriod, OnClickBuy, OnClickClose)

using enum TutorialSenario_ShoppingMall::PhaseType;

void PopTutorialCostumeBuy::Open() {
    OpenPop();
    TableRow<CostumeCSVData> present = CostumeUtility::GetTutorialCostumeTableData();
    if (!present) return ClosePop();
    _baseItemSlotUI->SetItemData(present);
    _offer->Show(*CostumeOffer::Of(present));
    _curItemPeriodArray =
        ShoppingMallUtility::GetDefaultCostumePeriodTypes(ShoppingMallProductUtility::GetCostumeBadge(present->Index));
    // Buttons whose period is not in the offered list are hidden, so SelectPeriod can go through
    // all of them without checking.
    for (const PeriodButton& choice : _periodBtnInfos)
        choice.Button->GetObject().SetActive(std::ranges::count(_curItemPeriodArray, choice.Period) > 0);
    SelectPeriod(_curItemPeriodArray.front());
    StartTutorial();
}

void PopTutorialCostumeBuy::StartTutorial() {
    constexpr TutorialType Mall = TutorialType::ShoppingMall;
    // Without the tutorial no targets are registered and nothing waits to close the popup.
    if (!TutorialUtility::HasTutorial(Mall, /*checkPlay=*/true)) return;
    TutorialUtility::AddTargetObject(
        {Mall, PopCostumePeriodBtn, _tutorial_periodBtnObject, {this, [this] { SelectPeriod(PeriodType::Infinity); }}});
    TutorialUtility::AddTargetObject(
        {Mall, PopCostumeBuyBtn, _tutorial_buyBtnObject, {this, [] {
                                                              TutorialUtility::RequestTutorialComplete(Mall);
                                                          }}});
    // Both targets are registered before the first step is asked for, so that each step finds its
    // button.
    TutorialUtility::CheckTutorialStart(Mall, {PopCostumePeriodBtn});
    StartTask(GoOnWhenTaken());
}

// He may learn that it is his by another way than the answer, which can get lost.
Task<> PopTutorialCostumeBuy::GoOnWhenTaken() {
    co_await Wait::Until([] { return !TutorialUtility::HasTutorial(TutorialType::ShoppingMall); });
    ClosePop();
    TutorialUtility::CheckTutorialStart(TutorialType::ShoppingMall, {ShoppingMallGradeImage});
}

void PopTutorialCostumeBuy::SelectPeriod(PeriodType period) {
    _selectPeriod = period;
    // The chosen period is the one button that can't be pressed, which also marks it.
    for (const PeriodButton& choice : _periodBtnInfos) choice.Button->SetInteractable(choice.Period != period);
}

void PopTutorialCostumeBuy::OnClickBuy() {
    // The period only decides whether the request goes out; it is not sent along. The popup stays
    // open until GoOnWhenTaken sees the tutorial gone.
    if (std::ranges::count(_curItemPeriodArray, _selectPeriod) &&
        TutorialUtility::HasTutorial(TutorialType::ShoppingMall))
        TutorialUtility::RequestTutorialComplete(TutorialType::ShoppingMall);
}

void PopTutorialCostumeBuy::ClosePopUp(bool isUnconditional) {
    if (isUnconditional) ClosePop();
}
