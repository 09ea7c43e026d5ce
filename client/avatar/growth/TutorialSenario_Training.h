/*
 * Declares the phases of the training tutorial and the two flags through which the shop reports
 * progress to it.
 */
#pragma once

#include "client/tutorial/TutorialSenario.h"

// From the lobby to the training, and on to the shop that has its materials.
class TutorialSenario_Training : public TutorialSenario {
public:
    // The values travel as plain uint8_t phase numbers, and the registration in the .cpp repeats
    // three of them. Inserting a phase shifts all that follow.
    enum class PhaseType : uint8_t {
        None,
        MainStart,
        MainStatusBarMenuBtn,
        MainStatusBarTrainingBtn,
        TrainingEnterDes,
        TrainingHelpTargetDes,
        TrainingDes,
        TrainingCloseBtn,
        MainStatusBarItemStoreBtn,
        ItemStoreStarCoinCategoryBtn,
        ItemStoreStarCoinSubCategoryTrainingBtn,
        ItemStoreOwnStarCoinTargetDes,
        Reward,
        Tuto_End
    };

    TutorialSenario_Training() : TutorialSenario(TutorialType::Training) {}
    // While one is false, the phase of its button does not end.
    bool IsOpenStarCoinCategory = false, IsOpenStarCoinSubCategory = false; // said by the shop

    void OnPhaseStart(uint8_t phase, const Row& row) override;
    void OnPhaseEnd(uint8_t phase, const Row& row) override;
    bool WaitPhaseEnd(uint8_t phase, const Row& row, bool isFirst) override;
    void Clear() override;

protected:
    void UpdatePlayTutorialPhase(uint8_t phase) override;
};
