/*
 * Sorts the tutorial's phases into groups that play in one go, and tells which phases have to wait
 * for something outside. A phase asked for anywhere in a group queues that group from its
 * beginning, so a tutorial taken up at PopCostumeBuyBtn starts again with PopCostumePeriodBtn.
 */
#include "client/mall/tutorial/TutorialSenario_ShoppingMall.h"

#include "client/tutorial/TutorialUtility.h"

using Phase = TutorialSenario_ShoppingMall::PhaseType;

// These are PhaseType values: 1 is MainStart, 13 is Tuto_End and 6 is PopCostumeBuyBtn. A phase
// inserted into the enum shifts them, so they must be changed with it.
static const TutorialSenarioClass
    shoppingMall(TutorialType::ShoppingMall, {.start = 1, .complete = 13, .completeRequest = 6},
                 []() -> std::shared_ptr<TutorialSenario> { return std::make_shared<TutorialSenario_ShoppingMall>(); });

void TutorialSenario_ShoppingMall::UpdatePlayTutorialPhase(uint8_t phase) {
    switch (static_cast<Phase>(phase)) {
    case Phase::MainStart:
    case Phase::MainShoppingMallBtn: return AddPlayPhaseList(Phase::MainStart, Phase::MainShoppingMallBtn);
    case Phase::ShoppingMallEnter:
    case Phase::ShoppingMallBuyBtn: return AddPlayPhaseList(Phase::ShoppingMallEnter, Phase::ShoppingMallBuyBtn);
    case Phase::PopCostumePeriodBtn:
    case Phase::PopCostumeBuyBtn: return AddPlayPhaseList(Phase::PopCostumePeriodBtn, Phase::PopCostumeBuyBtn);
    case Phase::ShoppingMallGradeImage:
    case Phase::ShoppingMallGradeBtnDes:
    case Phase::ShoppingMallTutorialEndDes:
    case Phase::Reward:
    case Phase::MailBoxOpen:
        // A flag left from an earlier visit to the mailbox would end the wait in WaitPhaseEnd at
        // once.
        MailBoxOpen = false;
        return AddPlayPhaseList(Phase::ShoppingMallGradeImage, Phase::ShoppingMallGradeBtnDes,
                                Phase::ShoppingMallTutorialEndDes, Phase::Reward, Phase::MailBoxOpen);
    // MailBoxReadAll comes here and plays alone.
    default: AddPlayPhaseList(phase);
    }
}

// True keeps the phase waiting: the buy step until the tutorial is no longer held, the mailbox
// step until the flag is set from outside.
bool TutorialSenario_ShoppingMall::WaitPhaseEnd(uint8_t phase, const Row&, bool) {
    switch (static_cast<Phase>(phase)) {
    case Phase::PopCostumeBuyBtn: return TutorialUtility::HasTutorial(Tutorial);
    case Phase::MailBoxOpen: return !MailBoxOpen;
    default: return false;
    }
}

void TutorialSenario_ShoppingMall::Clear() {
    TutorialSenario::Clear();
    CostumeBuySucc = MailBoxOpen = false;
}
