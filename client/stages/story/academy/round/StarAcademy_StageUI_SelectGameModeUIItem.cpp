/*
 * Shows one round of an event as a choice and reports clicks on it. An item does not mark itself:
 * OnClickGameMode passes its row to the parent, which then calls SelectGameModeUI on each item in
 * use, so the old mark goes as the new one comes.
 */
#include "client/stages/story/academy/round/StarAcademy_StageUI_SelectGameModeUIItem.h"

#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/stages/story/academy/round/StarAcademy_StageUI_SelectGameModeUI.h"

DESCRIBE(StarAcademy_StageUI_SelectGameModeUIItem, _gameModeImage, _gameModeNameText, _keyOptionText, _teamOptionText,
         _bpmOptionText, _selectionObject, OnClickGameMode)

void StarAcademy_StageUI_SelectGameModeUIItem::SetData(const StarAcademyUtility::RoundRow& roundTableData) {
    // SelectGameModeUI and OnClickGameMode read the row later, so SetData has to come before both.
    _currTableData = roundTableData;
    const StarAcademyRoundCSVData& round = *roundTableData;
    _gameModeNameText->SetText(GameModeResourceUtility::GetGameCategoryName(round.GameCategory));
    _keyOptionText->SetText(
        GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(round.GameCategory, round.GameMode));
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(round.MusicIndex);
    // Unknown music clears the text, so that a reused item does not keep the tempo of an earlier
    // round.
    _bpmOptionText->SetText(music ? music->BPMString() : "");
    _teamOptionText->SetText(GameModeResourceUtility::GetTeamFormationName(round.TeamFormationType));
}

void StarAcademy_StageUI_SelectGameModeUIItem::SelectGameModeUI(bool isSelect) {
    const GameCategory category = _currTableData->GameCategory;
    _gameModeImage->SetSprite(isSelect ? GameModeResourceUtility::GetGameCategoryOnIcon(category)
                                       : GameModeResourceUtility::GetGameCategoryOffIcon(category));
    _selectionObject->SetActive(isSelect);
}

void StarAcademy_StageUI_SelectGameModeUIItem::OnClickGameMode() {
    // The item has to lie below the selection pop-up in the scene, or there is no parent to report
    // to.
    GetComponentInParent<StarAcademy_StageUI_SelectGameModeUI>()->OnSelectGameMode(_currTableData);
}
