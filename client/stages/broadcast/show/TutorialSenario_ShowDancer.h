#pragma once

#include "client/tutorial/TutorialSenario.h"

// The first tutorial of a new player: from the lobby on air, through a whole dance, and back.
class TutorialSenario_ShowDancer : public TutorialSenario {
public:
    enum class PhaseType : uint8_t {
        None,
        MainStart,
        MainStreamingBtn,
        MainShowDancerDescription,
        MainShowDancerEnter,
        ShowDancerReady,
        ShowDancerReady_Start,
        ShowDancerResult,
        ShowDancerReady_Result_Succ,
        ShowDancerReady_Result_Fail,
        Reward,
        Tuto_End
    };

    TutorialSenario_ShowDancer() : TutorialSenario(TutorialType::ShowDancer) {}
    bool PlayResultSucc = false; // the dance was a success

    void OnPhaseEnd(uint8_t phase, const Row& row) override;
    bool WaitPhaseEnd(uint8_t phase, const Row& row, bool isFirst) override;
    void Clear() override;

protected:
    void UpdatePlayTutorialPhase(uint8_t phase) override;
    uint8_t GetNextPhase(uint8_t curPhase) const override;
};
