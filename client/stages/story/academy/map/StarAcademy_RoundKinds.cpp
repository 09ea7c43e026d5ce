/*
 * Decides what each kind of round does once StarAcademy_RoundObject::InputDown finds that it may
 * be played or looked at again. Battles and events hand their table rows to a popup. A gift has no
 * popup before it: it goes through prepare, connect and result with the server in one task, then
 * updates the stage info and the markers and shows the prize.
 */
#include "client/stages/story/academy/map/StarAcademy_RoundKinds.h"

#include "client/app/scenes/LoadingBlock.h"
#include "client/items/obtain/PopObtainItem.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/map/StarAcademy_StageMap.h"
#include "client/stages/story/academy/round/StarAcademy_RoundPopUp.h"
#include "client/stages/story/academy/round/StarAcademy_StageUI_SelectGameModeUI.h"
#include "client/stages/story/session/PVENetData.h"
#include "client/stages/story/session/PveIngamePacket.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"

DESCRIBE(StarAcademy_BattleRound)
DESCRIBE(StarAcademy_EventRound)
DESCRIBE(StarAcademy_GiftRound)

static StarAcademy_StageInfo& StageInfo() { return NetDataManager::StarAcademyNetData().StageInfo; }

static void OpenRound(const StarAcademyUtility::RoundRow& round, bool isClear) {
    if (auto popup = StarAcademy_RoundPopUp::CreatePopup()) popup->OpenPop(round, isClear);
}

void StarAcademy_BattleRound::PlayRound() { OpenRound(CurrTableList().front(), /*isClear=*/false); }
void StarAcademy_BattleRound::ShowClearRound() { OpenRound(CurrTableList().front(), /*isClear=*/true); }

void StarAcademy_EventRound::PlayRound() { StageMap().SelectGameModeUI()->OpenPop(CurrTableList()); }

// Opens one popup for each choice that has a mission state, so a round with two such choices opens
// two.
void StarAcademy_EventRound::ShowClearRound() {
    for (const StarAcademyUtility::RoundRow& round : CurrTableList())
        if (StageInfo().RoundMissionState(round->Index) != PveMissionState::None) OpenRound(round, /*isClear=*/true);
}

// ShowClearRound is not overridden, so touching a gift already passed does nothing.
void StarAcademy_GiftRound::PlayRound() {
    if (!_claiming.IsRunning()) _claiming = StartTask(GiftRoundProcess());
}

Task<> StarAcademy_GiftRound::GiftRoundProcess() {
    const LoadingBlock block;
    // The row is copied, so it does not depend on the marker's list while the task is suspended.
    const StarAcademyUtility::RoundRow round = CurrTableList().front();
    auto& waiting = PacketManager::GetPacketProc<PveWaitingPacket>();
    auto& ingame = PacketManager::GetPacketProc<PveIngamePacket>();
    // Each request needs the one before it to succeed. An early return leaves the local progress
    // and the marker as they were.
    if (!co_await waiting
             .RequestPrepareStartStarAcademyRoundy(round->Index, round->SupporterIndexArray, round->NpcIndexArray)
             .Succeeds())
        co_return;
    if (!co_await PveStart::Connect(PveType::StarAcademy)) co_return;
    if (!co_await ingame.RequestStarAcademyResult({}).Succeeds()) co_return;
    NetDataManager::PVENetData().PveDisConnectProcess();
    // Must come before SetArriveObject, which reads the current round from the stage info to find
    // the marker to select.
    StageInfo().UpdateStageInfo_RewardRound();
    SetClearRound();
    StageMap().SetArriveObject();
    if (auto popup = PopObtainItem::CreatePopup())
        popup->Open({{round->FirstClearRewardType, round->FirstClearRewardId, round->FirstClearRewardQty}},
                    PopObtainInfoType::Default);
}
