#include "client/stages/broadcast/show/ShowDancerReadyScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/stages/broadcast/show/ShowDancer.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/TutorialNetData.h"

DESCRIBE(ShowDancerReadyScene, _showDancer)

static void LoadLobby() { SceneLoader::SceneLoad(SceneType::Main); }

void ShowDancerReadyScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(Begin());
}

Task<> ShowDancerReadyScene::Begin() {
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp);
    NetDataManager::ShowDancerNetData().Clear();
    SetStatusBar();
    _showDancer->Open();
    co_await Wait::NextFrame();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await Wait::NextFrame();
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    StatusBarUI::Instance()->CheckConditionFreeItem();
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) {
        RemoveAllSequencePopUp();
        GradeNews::Queue(*this);
        co_await StartSequencePopUp();
    }
    NetDataManager::PlayerData().CheckUseApItem();
}

void ShowDancerReadyScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove("back_showdancer", &LoadLobby);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, &LoadLobby);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/true, /*interactable=*/true);
}

void ShowDancerReadyScene::SceneExit() {
    SceneBase::SceneExit();
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
