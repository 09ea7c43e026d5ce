/*
 * Runs the training tutorial as numbered phases, from the lobby through the training screen to the
 * shop. UpdatePlayTutorialPhase turns a phase into the group of phases to play, and WaitPhaseEnd
 * holds some of them until the shop has set its flags or the tutorial is no longer reported as
 * open. Completion is requested when the Reward phase starts, and the end of the last phase leads
 * on to the ShoppingMall tutorial.
 */
#include "client/avatar/growth/TutorialSenario_Training.h"

#include "client/shop/PopStore.h"
#include "client/tutorial/TutorialUtility.h"

using enum TutorialSenario_Training::PhaseType;

// The numbers are values of PhaseType and must move with it: 1 is MainStart, 12 is Reward and 13
// is Tuto_End.
static const TutorialSenarioClass training(TutorialType::Training, {.start = 1, .complete = 13, .completeRequest = 12},
                                           []() -> std::shared_ptr<TutorialSenario> {
                                               return std::make_shared<TutorialSenario_Training>();
                                           });

void TutorialSenario_Training::UpdatePlayTutorialPhase(uint8_t phase) {
    // A phase inside a group hands over the whole group from its beginning, so the player does not
    // enter a screen halfway: TrainingDes, 6, gives 4 to 8.
    switch (static_cast<PhaseType>(phase)) {
    case MainStart:
    case MainStatusBarMenuBtn:
    case MainStatusBarTrainingBtn: return AddPlayPhaseList(MainStart, MainStatusBarMenuBtn, MainStatusBarTrainingBtn);
    case TrainingEnterDes:
    case TrainingHelpTargetDes:
    case TrainingDes:
    case TrainingCloseBtn:
    case MainStatusBarItemStoreBtn:
        return AddPlayPhaseList(TrainingEnterDes, TrainingHelpTargetDes, TrainingDes, TrainingCloseBtn,
                                MainStatusBarItemStoreBtn);
    case ItemStoreStarCoinCategoryBtn:
    case ItemStoreStarCoinSubCategoryTrainingBtn:
    case ItemStoreOwnStarCoinTargetDes:
    case Reward:
        // The shop group starts again from its first button, so flags left from an earlier run
        // would let its waits pass at once.
        IsOpenStarCoinCategory = IsOpenStarCoinSubCategory = false;
        return AddPlayPhaseList(ItemStoreStarCoinCategoryBtn, ItemStoreStarCoinSubCategoryTrainingBtn,
                                ItemStoreOwnStarCoinTargetDes, Reward);
    default: AddPlayPhaseList(phase);
    }
}

void TutorialSenario_Training::OnPhaseStart(uint8_t phase, const Row& row) {
    TutorialSenario::OnPhaseStart(phase, row);
    if (IsCompleteRequestPhase(phase)) TutorialUtility::RequestTutorialComplete(Tutorial);
}

// True means keep waiting. The two shop buttons wait for their flags, and Reward waits until the
// completion requested at its start has taken the tutorial off the open ones.
bool TutorialSenario_Training::WaitPhaseEnd(uint8_t phase, const Row&, bool) {
    switch (static_cast<PhaseType>(phase)) {
    case ItemStoreStarCoinCategoryBtn: return !IsOpenStarCoinCategory;
    case ItemStoreStarCoinSubCategoryTrainingBtn: return !IsOpenStarCoinSubCategory;
    case Reward: return TutorialUtility::HasTutorial(Tutorial);
    default: return false;
    }
}

void TutorialSenario_Training::OnPhaseEnd(uint8_t phase, const Row& row) {
    TutorialSenario::OnPhaseEnd(phase, row);
    if (!IsComplete()) return;
    // The shop is closed before the next tutorial starts; it may already be gone, hence the test.
    if (Ref<PopStore> store = PopStore::Instance()) store->ClosePopUp(/*isUnconditional=*/true);
    TutorialUtility::PlayTutorialType(TutorialType::ShoppingMall);
}

void TutorialSenario_Training::Clear() {
    TutorialSenario::Clear();
    IsOpenStarCoinCategory = IsOpenStarCoinSubCategory = false;
}
