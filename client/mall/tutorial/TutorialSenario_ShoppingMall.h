#pragma once

#include "client/tutorial/TutorialSenario.h"

// From the lobby into the costume mall, where the first costume is a present, and on to the mailbox, where another one
// lies. The mailbox says that it is open, and then asks for its own step:
//
//     if (auto tutorial = TutorialUtility::GetTutorial<TutorialSenario_ShoppingMall>(TutorialType::ShoppingMall))
//         tutorial->MailBoxOpen = true;
//     TutorialUtility::CheckTutorialStart(TutorialType::ShoppingMall,
//     {TutorialSenario_ShoppingMall::PhaseType::MailBoxReadAll});
class TutorialSenario_ShoppingMall : public TutorialSenario {
public:
    enum class PhaseType : uint8_t {
        None,
        MainStart,
        MainShoppingMallBtn,
        ShoppingMallEnter,
        ShoppingMallBuyBtn,
        PopCostumePeriodBtn,
        PopCostumeBuyBtn,
        ShoppingMallGradeImage,
        ShoppingMallGradeBtnDes,
        ShoppingMallTutorialEndDes,
        Reward,
        MailBoxOpen,
        MailBoxReadAll,
        Tuto_End
    };

    TutorialSenario_ShoppingMall() : TutorialSenario(TutorialType::ShoppingMall) {}
    bool CostumeBuySucc = false; // the player has taken his costume
    bool MailBoxOpen = false;

    bool WaitPhaseEnd(uint8_t phase, const Row& row, bool isFirst) override;
    void Clear() override;

protected:
    void UpdatePlayTutorialPhase(uint8_t phase) override;
};
