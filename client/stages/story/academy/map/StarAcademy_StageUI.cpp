/*
 * Runs the screen of the current stage and joins its map, star bar, buffs and countdown. Open
 * picks the stage row and calls SetRound, which redraws the parts from the shared stage info. The
 * reset popup gets the same SetRound as its action, so a paid restart refreshes the screen without
 * loading the scene; when the countdown ends, the scene is loaded anew instead.
 */
#include "client/stages/story/academy/map/StarAcademy_StageUI.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/buffs/StarAcademy_BuffPopUp.h"
#include "client/stages/story/academy/buffs/StarAcademy_DressCodePopUp.h"
#include "client/stages/story/academy/buffs/StarAcademy_StageUI_ObtainBuff.h"
#include "client/stages/story/academy/map/StarAcademy_ResetPopUp.h"
#include "client/stages/story/academy/map/StarAcademy_StageMap.h"
#include "client/stages/story/academy/map/StarAcademy_StageStarUI.h"
#include "client/stages/story/academy/map/StarAcademy_StageUI_AllClear.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/Countdown.h"

DESCRIBE(StarAcademy_StageUI, _canvasBg, _stageMap, _stageStarUI, _remainTimeText, _allClearUI, _obtainBuffUI,
         OnClickDressCode, OnClickBuff, OnClickDressRoom, OnClickReset)

static const StarAcademy_StageInfo& StageInfo() { return NetDataManager::StarAcademyNetData().StageInfo; }

void StarAcademy_StageUI::Open(int currSelectStageIndex) {
    _currentStageTableData = StarAcademyUtility::GetStageTable(currSelectStageIndex);
    // The map is switched on before SetRound, because disabling the avatar gives its figure back
    // and only a new Stand brings one.
    GetObject().SetActive(true);
    _stageMap->GetObject().SetActive(true);
    _canvasBg->SetActive(false);
    SetRound();
    // Has to follow SetRound, which closes both the buff and the all-clear panels.
    _obtainBuffUI->Open(currSelectStageIndex, StageInfo().RandomBuffRetry());
    if (StarAcademyUtility::IsAllClear()) _allClearUI->Open(currSelectStageIndex);
}

void StarAcademy_StageUI::Close() {
    GetObject().SetActive(false);
    _stageMap->GetObject().SetActive(false);
}

// Needs the row stored by Open, since it is dereferenced here. After a reset the same row serves
// again and only the progress differs.
void StarAcademy_StageUI::SetRound() {
    _allClearUI->Close();
    _obtainBuffUI->Close();
    _stageMap->SetRound(*_currentStageTableData);
    _stageStarUI->SetRewardUI(_currentStageTableData);
    // The end time is read on each call, so a redraw after a reset also renews the countdown.
    Countdown::Show(*_remainTimeText, {.end = StageInfo().NextResetStageTime(),
                                       .keys = {"staracademy_resettime"},
                                       .onEnd = {this, &StarAcademy_StageUI::EnterAnew}});
}

// With the new day the stage begins at its first round.
void StarAcademy_StageUI::EnterAnew() { SceneLoader::SceneLoad(SceneType::StarAcademy); }

void StarAcademy_StageUI::OnClickDressCode() {
    if (auto popup = StarAcademy_DressCodePopUp::CreatePopup()) popup->OpenPopup(_currentStageTableData);
}

void StarAcademy_StageUI::OnClickBuff() {
    if (auto popup = StarAcademy_BuffPopUp::CreatePopup()) popup->OpenPopup();
}

void StarAcademy_StageUI::OnClickDressRoom() { SceneLoader::SceneLoad(SceneType::Dressroom); }

void StarAcademy_StageUI::OnClickReset() {
    // At round 1 nothing has been cleared, so the player gets a message and no popup offers to
    // sell a reset.
    if (StageInfo().CurrRoundIndex() == 1)
        return SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription("staracademy_msg_reset_none_clear"));
    // SetRound runs only once the reset request has succeeded; cancelling or failing leaves the
    // screen as it is.
    if (auto popup = StarAcademy_ResetPopUp::CreatePopup()) popup->Show({this, &StarAcademy_StageUI::SetRound});
}
