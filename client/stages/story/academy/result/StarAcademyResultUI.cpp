/*
 * Fills the result screen that the won and the lost pop-up share. Show looks up the current round,
 * hands over the judgements and sets the score to zero before Begin takes over; Reveal then brings
 * in the final score and the judgement counts. Score and mission state come from the academy's net
 * data, with zero and none where no result is stored.
 */
#include "client/stages/story/academy/result/StarAcademyResultUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/stages/JudgementCountsUI.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/round/StarAcademy_RoundMissionUI.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/ui/Button.h"

DESCRIBE(StarAcademyResultUI, _gameCategoryNameText, _difficultyNameText, _musicInfoText, _bpmText, _totalScoreText,
         _judgements, _missionUI)

void StarAcademyResultUI::Show(GameCategory gameCategory, const Messages::Judgements& judgements, bool isSuccess) {
    _round = StarAcademyUtility::GetCurrentRoundTable();
    _judgements->Initialize(gameCategory, judgements);
    _totalScoreText->Initialize(0);
    // Without a round row its labels and missions are left alone, while judgements and score still
    // appear.
    if (_round) ShowRound();
    Begin(isSuccess);
}

void StarAcademyResultUI::ShowRound() {
    using namespace GameModeResourceUtility;
    const auto& result = NetDataManager::StarAcademyNetData().StarAcademyResultData;
    _gameCategoryNameText->SetText(GetGameCategoryName(_round->GameCategory));
    _difficultyNameText->SetText(GetGameModeNoteTypeDifficultyDescription(_round->GameCategory, _round->GameMode));
    _missionUI->SetMissionUI(*_round, result ? result->MissionState : PveMissionState::None);
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(_round->MusicIndex);
    _musicInfoText->SetText(music ? music->MusicName() : "");
    _bpmText->SetText(music ? music->BPMString() : "");
}

Task<> StarAcademyResultUI::Reveal() {
    const auto& result = NetDataManager::StarAcademyNetData().StarAcademyResultData;
    _totalScoreText->SetCount(result ? result->PlayerScore : 0);
    // Only the judgements are waited for; the score is set going first and does not hold up the
    // end.
    co_await _judgements->Count();
}

void StarAcademyResultUI::ClosePopUp(bool) {
    // The argument is ignored: while the button can't be pressed, closing does nothing.
    if (OkayButton()->IsInteractable()) OnClickOkay();
}

void StarAcademyResultUI::LeaveStage() { SceneLoader::SceneLoad(SceneType::StarAcademy); }
