/*
 * Shows one of two panels, depending on whether the player has joined a fam. Start covers the
 * screen and runs Begin, which asks the servers and fades in after their answer. That answer
 * reaches OnPacketResult, where UpdateViewMode picks the panel. Packets that may change the
 * membership only ask again, so the view is switched in one place. _curViewMode remembers the open
 * panel for CloseView.
 */
#include "client/guild/scene/FamScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/guild/FamFindNetData.h"
#include "client/guild/FamJoinNetData.h"
#include "client/guild/FamPacket.h"
#include "client/guild/find/FamSceneFindFamPanel.h"
#include "client/guild/scene/FamSceneJoinFamPanel.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"

DESCRIBE(FamScene, _appearDisappearObjectList, _findFamPanel, _joinFamPanel)

static void LoadLobby() { SceneLoader::SceneLoad(SceneType::Main); }
static PendingRequest AskServers() { return PacketManager::GetPacketProc<FamPacket>().RequestFamEnter(); }

void FamScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(Begin());
}

Task<> FamScene::Begin() {
    co_await Wait::NextFrame();
    SetStatusBar();
    co_await AskServers(); // the answer opens a view
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    float longest = 0;
    for (const auto& part : _appearDisappearObjectList) {
        part->AppearAction();
        // The parts all start together, so the wait below is for the slowest: durations of 0.2,
        // 0.5 and 0.3 give 0.5. Without parts it stays 0.
        longest = std::max(longest, part->DurationTime());
    }
    co_await Wait::Seconds(longest);
    StatusBarUI::Instance()->CheckConditionFreeItem();
}

void FamScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove("back_fam", &LoadLobby);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, &LoadLobby);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/true, /*interactable=*/true);
}

void FamScene::OnPacketResult(PacketHeader header, int result) {
    SceneBase::OnPacketResult(header, result);
    if (header == FAM_MINOR::FamEnter) return UpdateViewMode();
    bool& hasJoined = NetDataManager::FamFindNetData().IsFreeTypeFamJoinSuccess;
    // The exchange reads the flag and resets it in one step, so one success counts once. It is
    // evaluated for JoinFam alone, and other packets leave the flag as it is.
    if (header == FAM_MINOR::JoinFam && !std::exchange(hasJoined, false)) return; // he waits for an answer
    for (FAM_MINOR changing : {FAM_MINOR::JoinFam, FAM_MINOR::CreateFam, FAM_MINOR::LeaveFam,
                               FAM_MINOR::NTFJoinFamComplete, FAM_MINOR::NTFFamKickOut})
        if (header == changing) AskServers();
}

void FamScene::OnNetworkError(PacketHeader header, const std::string& errorMsg) {
    SceneBase::OnNetworkError(header, errorMsg);
    if (header.Major == static_cast<uint8_t>(MAJOR::Fam)) NetworkUtility::RecvPacketError(header, errorMsg);
}

void FamScene::UpdateViewMode() {
    // Closing must come first, since _curViewMode is overwritten below. A view that stays the same
    // is closed and opened anew as well.
    CloseView();
    if (NetDataManager::FamJoinNetData().IsJoinedFam()) {
        _curViewMode = ViewModeType::JoinFam;
        _joinFamPanel->Open();
    } else {
        _curViewMode = ViewModeType::FindFam;
        _findFamPanel->Open();
    }
}

void FamScene::CloseView() {
    if (_curViewMode == ViewModeType::JoinFam) _joinFamPanel->Close();
    if (_curViewMode == ViewModeType::FindFam) _findFamPanel->Close();
    // With None a second call closes nothing, as when SceneExit follows an earlier close.
    _curViewMode = ViewModeType::None;
}

void FamScene::EscapeInput() { LoadLobby(); }

void FamScene::SceneExit() {
    SceneBase::SceneExit();
    CloseView();
    // Takes back the back move that SetStatusBar has set for this scene.
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
