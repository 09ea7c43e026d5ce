/*
 * Leads the player through creating a dance room and back to the main scene. Steps are played in
 * pairs, one pair for each screen on the way. Completion is requested from GameRoomEnter on, and
 * the end of Reward loads the main scene.
 */
#include "client/tutorial/TutorialSenario_Dancinghall.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/tutorial/TutorialUtility.h"

using enum TutorialSenario_Dancinghall::PhaseType;

// Registers the class during static initialization. Phases 1 to 8 are shown, 9 is Tuto_End, and 7
// is GameRoomEnter.
static const TutorialSenarioClass
    dancinghall(TutorialType::Dancinghall, {.start = 1, .complete = 9, .completeRequest = 7},
                []() -> std::shared_ptr<TutorialSenario> { return std::make_shared<TutorialSenario_Dancinghall>(); });

void TutorialSenario_Dancinghall::UpdatePlayTutorialPhase(uint8_t phase) {
    switch (static_cast<PhaseType>(phase)) {
    case MainStart:
    // Either half of a pair plays both from the first, so asking for phase 2 shows 1 and then 2.
    case MainDancinghallBtn: return AddPlayPhaseList(MainStart, MainDancinghallBtn);
    case ChannelEnter:
    case ChannelCreateGameRoomBtn: return AddPlayPhaseList(ChannelEnter, ChannelCreateGameRoomBtn);
    case PopGameRoom:
    case PopGameRoomConfirmBtn:
        // The scenario outlives the screen; a flag left from an earlier try would end the wait at
        // once.
        PopGameRoomConfirmBtnSucc = false;
        return AddPlayPhaseList(PopGameRoom, PopGameRoomConfirmBtn);
    case GameRoomEnter:
    case Reward: return AddPlayPhaseList(GameRoomEnter, Reward);
    default: AddPlayPhaseList(phase);
    }
}

void TutorialSenario_Dancinghall::OnPhaseStart(uint8_t phase, const Row& row) {
    TutorialSenario::OnPhaseStart(phase, row);
    if (IsCompleteRequestPhase(phase)) TutorialUtility::RequestTutorialComplete(Tutorial);
}

bool TutorialSenario_Dancinghall::WaitPhaseEnd(uint8_t phase, const Row&, bool) {
    // True means keep waiting: at the confirm button until the flag is set, in the room for as
    // long as HasTutorial says yes.
    switch (static_cast<PhaseType>(phase)) {
    case PopGameRoomConfirmBtn: return !PopGameRoomConfirmBtnSucc;
    case GameRoomEnter: return TutorialUtility::HasTutorial(Tutorial);
    default: return false;
    }
}

void TutorialSenario_Dancinghall::OnPhaseEnd(uint8_t phase, const Row& row) {
    // The base class goes first, as it works out IsComplete.
    TutorialSenario::OnPhaseEnd(phase, row);
    if (IsComplete()) SceneLoader::SceneLoad(SceneType::Main);
}
