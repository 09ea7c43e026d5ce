/*
 * Steers the tutorial through its phases: it decides which phases are queued together, which one
 * follows, and which must wait for something outside. The path forks once, after the dance, on
 * PlayResultSucc, which has to be set before the next phase is asked for. When the whole is
 * complete, the main scene is loaded.
 */
#include "client/stages/broadcast/show/TutorialSenario_ShowDancer.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/tutorial/TutorialUtility.h"

using enum TutorialSenario_ShowDancer::PhaseType;

// Registers the tutorial while statics are initialised, with a factory for its object. The numbers
// match PhaseType: 1 is MainStart, 7 ShowDancerResult and 11 Tuto_End, so a phase inserted before
// one of them shifts it and must be followed here.
static const TutorialSenarioClass
    showDancer(TutorialType::ShowDancer, {.start = 1, .complete = 11, .completeRequest = 7},
               []() -> std::shared_ptr<TutorialSenario> { return std::make_shared<TutorialSenario_ShowDancer>(); });

void TutorialSenario_ShowDancer::Clear() {
    TutorialSenario::Clear();
    // Otherwise a success from an earlier run would choose the branch of the next.
    PlayResultSucc = false;
}

void TutorialSenario_ShowDancer::UpdatePlayTutorialPhase(uint8_t phase) {
    switch (static_cast<PhaseType>(phase)) {
    // Either phase of a pair queues both, so whoever comes back at the second sees the first
    // again: phase 6 queues 5 and 6.
    case MainStart:
    case MainStreamingBtn: return AddPlayPhaseList(MainStart, MainStreamingBtn);
    case MainShowDancerDescription:
    case MainShowDancerEnter: return AddPlayPhaseList(MainShowDancerDescription, MainShowDancerEnter);
    case ShowDancerReady:
    case ShowDancerReady_Start: return AddPlayPhaseList(ShowDancerReady, ShowDancerReady_Start);
    case ShowDancerReady_Result_Succ:
    case ShowDancerReady_Result_Fail: return AddPlayPhaseList(phase, Reward);
    default: AddPlayPhaseList(phase);
    }
}

uint8_t TutorialSenario_ShowDancer::GetNextPhase(uint8_t curPhase) const {
    // Only the result forks: 7 leads to 8 after a success and to 9 otherwise. The fail phase would
    // also be the default successor of 8, which is why UpdatePlayTutorialPhase queues Reward along
    // with either.
    if (static_cast<PhaseType>(curPhase) != ShowDancerResult) return GetDefaultNextPhase(curPhase);
    return static_cast<uint8_t>(PlayResultSucc ? ShowDancerReady_Result_Succ : ShowDancerReady_Result_Fail);
}

bool TutorialSenario_ShowDancer::WaitPhaseEnd(uint8_t phase, const Row&, bool) {
    switch (static_cast<PhaseType>(phase)) {
    case ShowDancerReady_Start: return true; // the dance begins and leaves the scene, or both steps come again
    case ShowDancerResult: return TutorialUtility::HasTutorial(Tutorial);
    default: return false;
    }
}

void TutorialSenario_ShowDancer::OnPhaseEnd(uint8_t phase, const Row& row) {
    // The base goes first, so that IsComplete is asked once the phase has been closed.
    TutorialSenario::OnPhaseEnd(phase, row);
    if (IsComplete()) SceneLoader::SceneLoad(SceneType::Main);
}
