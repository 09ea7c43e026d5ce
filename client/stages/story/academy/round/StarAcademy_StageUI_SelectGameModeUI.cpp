/*
 * Lets the player pick one of the rounds that an event offers. OpenPop takes an item for each
 * round and selects the first; OnSelectGameMode moves the selection, and the complete click opens
 * the round pop-up for it.
 */
#include "client/stages/story/academy/round/StarAcademy_StageUI_SelectGameModeUI.h"

#include "client/net/NetDataManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/round/StarAcademy_RoundPopUp.h"
#include "client/stages/story/academy/round/StarAcademy_StageUI_SelectGameModeUIItem.h"

DESCRIBE(StarAcademy_StageUI_SelectGameModeUI, _instantiateObject, OnClickSelectComplete)

void StarAcademy_StageUI_SelectGameModeUI::OpenPop(const StarAcademyUtility::RoundRows& eventTableList) {
    PopUpBase::OpenPop();
    auto items = _ItemList.Take(_instantiateObject, eventTableList.size());
    for (size_t i = 0; i < eventTableList.size(); ++i) items[i]->SetData(eventTableList[i]);
    // Needs at least one round, as an empty list has no front. Selecting at once gives
    // OnClickSelectComplete a round to open before the player has chosen.
    OnSelectGameMode(eventTableList.front());
}

void StarAcademy_StageUI_SelectGameModeUI::OnSelectGameMode(const StarAcademyUtility::RoundRow& round) {
    _currSelectRound = round;
    NetDataManager::StarAcademyNetData().StageInfo.SelectEventRoundIndex = round->Index;
    for (const auto& item : _ItemList.Taken()) item->SelectGameModeUI(item->CurrTableData() == round);
}

void StarAcademy_StageUI_SelectGameModeUI::OnClickSelectComplete() {
    if (auto popup = StarAcademy_RoundPopUp::CreatePopup()) popup->OpenPop(_currSelectRound, /*isClear=*/false);
}
