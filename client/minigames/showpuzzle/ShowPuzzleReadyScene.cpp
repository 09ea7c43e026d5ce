#include "client/minigames/showpuzzle/ShowPuzzleReadyScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/BGMPlayer.h"
#include "client/minigames/showpuzzle/ShowPuzzle.h"
#include "client/minigames/showpuzzle/ShowPuzzleNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE(ShowPuzzleReadyScene, _showPuzzle)

void ShowPuzzleReadyScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(StartReady());
}

// Nobody waits long in the dark: if the servers are slow, the panel comes later.
Task<> ShowPuzzleReadyScene::StartReady() {
    constexpr float Patience = 5;
    DisConnectSocketAndClearNetData();
    SetStatusBar();
    const TaskHandle opening = StartTask(_showPuzzle->Open());
    const double end = Clock::Time() + Patience;
    co_await Wait::Until([=] { return !opening.IsRunning() || Clock::Time() > end; });
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    StatusBarUI::Instance()->CheckConditionFreeItem();
    PlayerInfo& player = NetDataManager::PlayerData();
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) {
        GradeNews::Queue(*this);
        co_await StartSequencePopUp();
    }
    player.CheckUseApItem();
    TutorialUtility::CheckTutorialStart(TutorialType::ShowPuzzle);
}

void ShowPuzzleReadyScene::DisConnectSocketAndClearNetData() {
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp);
    NetDataManager::ShowPuzzleNetData().Clear();
}

void ShowPuzzleReadyScene::SetStatusBar() {
    const Action<void()> leave(this, &ShowPuzzleReadyScene::Back_MainScene);
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/true);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove("MAIN_PAGE_SHOWPUZZLE", leave);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, leave);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/true, /*interactable=*/true);
}

void ShowPuzzleReadyScene::Back_MainScene() { SceneLoader::SceneLoad(SceneType::Main); }

void ShowPuzzleReadyScene::SceneExit() {
    SceneBase::SceneExit();
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
