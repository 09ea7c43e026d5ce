/*
 * Shows one round before it is played, with its game mode, missions and first-clear reward, and
 * starts the game from there. OpenPop stores the round row and fills the display from it; a
 * cleared round has its reward dimmed and offers the confirm button instead of the start button. A
 * click on start runs StartPlayGame, which has the round prepared, connects and enters the game,
 * and stops at the first of these steps that fails.
 */
#include "client/stages/story/academy/round/StarAcademy_RoundPopUp.h"

#include "client/items/slots/BaseItemSlotUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/GameType.h"
#include "client/rhythm/MusicUtility.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/round/StarAcademy_RoundMissionUI.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "engine/ui/Button.h"

DESCRIBE(StarAcademy_RoundPopUp, _gameModeImage, _gameModeText, _keyOptionText, _teamOptionText, _bpmText, _missionUI,
         _rewardItemSlot, _rewardDimdObject, _gameStartButton, _confirmButton, OnClickGameStart)

using LanguageUtility::GetDescription;

Ref<StarAcademy_RoundPopUp> StarAcademy_RoundPopUp::CreatePopup() {
    return CreateFrom<StarAcademy_RoundPopUp>("Popup/StarAcademy/StarAcademyRoundPopUp");
}

void StarAcademy_RoundPopUp::OpenPop(const StarAcademyUtility::RoundRow& tableData, bool isClear) {
    PopUpBase::OpenPop();
    // SetGameModeUI reads the row from this field, so it is stored first. The caller must pass a
    // row that exists, since it is dereferenced from here on.
    _curRoundtableData = tableData;
    SetGameModeUI();
    _missionUI->SetMissionUI(*tableData,
                             NetDataManager::StarAcademyNetData().StageInfo.RoundMissionState(tableData->Index));
    _rewardItemSlot->SetItemData(
        ObtainItemInfo(tableData->FirstClearRewardType, tableData->FirstClearRewardId, tableData->FirstClearRewardQty));
    _rewardDimdObject->SetActive(isClear);
    _gameStartButton->GetObject().SetActive(!isClear);
    _confirmButton->GetObject().SetActive(isClear);
}

void StarAcademy_RoundPopUp::SetGameModeUI() {
    using namespace GameModeResourceUtility;
    const StarAcademyRoundCSVData& round = *_curRoundtableData;
    auto show = [](const Ref<TextLabel>& label, std::string_view headKey, const std::string& text) {
        label->SetText(GetDescription(headKey) + " " + text);
    };
    _gameModeImage->SetSprite(GetGameCategoryDefaultIcon(round.GameCategory));
    show(_gameModeText, "pitch_pop_rule", GetGameModeGroupName(round.GameCategory, round.GameMode));
    show(_keyOptionText, "pitch_pop_key", GetGameModeNoteTypeDifficultyDescription(round.GameCategory, round.GameMode));
    // The formation takes two steps: its enum name completes a key, so a value X gives team_X, and
    // the text of that key follows the heading.
    const std::string team = "team_" + EnumName(round.TeamFormationType);
    show(_teamOptionText, "pitch_pop_team", GetDescription(team));
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(round.MusicIndex);
    // A round whose music is not in the table shows the heading alone.
    show(_bpmText, "pitch_pop_bpm", music ? music->BPMString() : "");
}

void StarAcademy_RoundPopUp::OnClickGameStart() {
    // Further clicks do nothing while a start is under way. After a failed start the task has
    // ended, and the button works again.
    if (!_playActionCor.IsRunning()) _playActionCor = StartTask(StartPlayGame());
}

Task<> StarAcademy_RoundPopUp::StartPlayGame() {
    // A copy of the row, so that the steps after a wait still use the round that was clicked, even
    // if the field has been given another one.
    const StarAcademyUtility::RoundRow round = _curRoundtableData;
    PveStart::DownloadMusic(round->MusicIndex, "{0} {1}");
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    if (!co_await waiting
             .RequestPrepareStartStarAcademyRoundy(round->Index, round->SupporterIndexArray, round->NpcIndexArray)
             .Succeeds())
        co_return;
    if (co_await PveStart::Connect(PveType::StarAcademy)) PveStart::EnterGame(GameType::StarAcademy);
}
