#include "client/fam/scene/FamScene.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/fam/FamFindNetData.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/find/FamSceneFindFamPanel.h"
#include "client/fam/scene/FamSceneJoinFamPanel.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/net/ServerDay.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(FamScene, _findFamPanel, _joinFamPanel)

static PendingRequest AskServers() { return PacketManager::GetPacketProc<FamPacket>().RequestFamEnter(); }

Task<> FamScene::Prepare() {
    StartTask(FollowDays());
    co_await AskServers(); // the answer opens a view
}

Task<> FamScene::FollowDays() {
    while (true) {
        co_await ServerDay::Next();
        if (_curViewMode == ViewModeType::JoinFam) PacketManager::GetPacketProc<FamPacket>().RefreshMembers();
    }
}

void FamScene::OnPacketResult(PacketHeader header, int result) {
    Base::OnPacketResult(header, result);
    if (header == FAM_MINOR::FamEnter) return UpdateViewMode();
    if (header == FAM_MINOR::NTFFamKickOut || header == FAM_MINOR::NTFJoinFamComplete)
        AllClosePopUp(); // they are about a fam that isn't his any more, or about finding one
    bool& hasJoined = NetDataManager::FamFindNetData().IsFreeTypeFamJoinSuccess;
    if (header == FAM_MINOR::JoinFam && !std::exchange(hasJoined, false)) return; // he waits for an answer
    for (FAM_MINOR changing : {FAM_MINOR::JoinFam, FAM_MINOR::CreateFam, FAM_MINOR::LeaveFam,
                               FAM_MINOR::NTFJoinFamComplete, FAM_MINOR::NTFFamKickOut})
        if (header == changing) AskServers();
}

// He has founded one, though the answer was lost.
void FamScene::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Everything && _curViewMode == ViewModeType::FindFam && NetDataManager::FamJoinNetData().IsJoinedFam())
        AskServers();
}

void FamScene::OnNetworkError(PacketHeader header, const std::string& errorMsg) {
    Base::OnNetworkError(header, errorMsg);
    if (header.Major != static_cast<uint8_t>(MAJOR::Fam)) return;
    NetworkUtility::RecvPacketError(header, errorMsg);
    if (header == FAM_MINOR::FamEnter && _curViewMode != ViewModeType::None) StartTask(EnterAnew());
}

// What he sees may be about a fam that isn't his any more. He reads of the loss first, or a lasting trouble would lead
// him in circles.
Task<> FamScene::EnterAnew() {
    co_await Wait::Until(&MessageBoxUtility::IsEmpty);
    SceneLoader::EnterAnew();
}

void FamScene::UpdateViewMode() {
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
    _curViewMode = ViewModeType::None;
}

void FamScene::SceneExit() {
    Base::SceneExit();
    CloseView();
}
