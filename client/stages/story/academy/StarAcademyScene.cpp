#include "client/stages/story/academy/StarAcademyScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/screen/CameraManager.h"
#include "client/data/TableDataManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/story/academy/StarAcademyNetData.h"
#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/stages/story/academy/map/StarAcademy_StageUI.h"
#include "client/stages/story/academy/select/StarAcademy_SelectStageUI.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"

DESCRIBE(StarAcademyScene, _appearDisappearObjectList, _selectStageUI, _stageUI)

static void LoadLobby() { SceneLoader::SceneLoad(SceneType::Main); }

void StarAcademyScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(StartScene());
}

Task<> StarAcademyScene::StartScene() {
    co_await FadeIn_Before();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await FadeIn_After();
}

Task<> StarAcademyScene::FadeIn_Before() {
    co_await Wait::NextFrame();
    SetStatusBar();
    CameraManager::Instance()->ResetInGameCamera();
    CameraManager::Instance()->SetActiveCameraBrain(/*isActive=*/true);
    LoadNpcProfileTable();
    // When it fails, the player goes on with what is known from before.
    co_await PacketManager::GetPacketProc<PveWaitingPacket>().RequestEnterStarAcademy().Succeeds();
    OpenPanel();
}

void StarAcademyScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove("back_staracademy", &LoadLobby);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, &LoadLobby);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/false);
}

void StarAcademyScene::LoadNpcProfileTable() {
    if (!TableDataManager::LoadTable(TableDataManager::TableType::NpcProfile))
        MessageBoxUtility::MessageBoxConfirm("[StarAcademy.Open] NpcProfile Table is nullptr.");
}

void StarAcademyScene::OpenPanel() {
    const int stageIndex = NetDataManager::StarAcademyNetData().StageInfo.CurrStageIndex();
    if (StarAcademyUtility::GetStageTable(stageIndex)) {
        _selectStageUI->Close();
        _stageUI->Open(stageIndex);
    } else {
        _stageUI->Close();
        _selectStageUI->Open();
    }
}

Task<> StarAcademyScene::FadeIn_After() {
    co_await Wait::NextFrame();
    float longest = 0;
    for (const auto& part : _appearDisappearObjectList) {
        part->AppearAction();
        longest = std::max(longest, part->DurationTime());
    }
    co_await Wait::Seconds(longest);
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    StatusBarUI::Instance()->CheckConditionFreeItem();
    NetDataManager::PlayerData().CheckUseApItem();
    TutorialUtility::CheckTutorialStart(TutorialType::StarAcademy);
}

void StarAcademyScene::EscapeInput() { LoadLobby(); }

void StarAcademyScene::SceneExit() {
    SceneBase::SceneExit();
    _selectStageUI->Close();
    _stageUI->Close();
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
