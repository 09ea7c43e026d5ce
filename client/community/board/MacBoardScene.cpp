#include "client/community/board/MacBoardScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/community/board/MacBoardSceneUI.h"
#include "client/statusbar/StatusBarUI.h"

DESCRIBE(MacBoardScene, _macBoardUI)

void MacBoardScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(StartMacBoardScene());
}

Task<> MacBoardScene::StartMacBoardScene() {
    co_await Wait::NextFrame();
    SetStatusBar();
    _macBoardUI->Open();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await Wait::NextFrame();
    StatusBarUI::Instance()->CheckConditionFreeItem();
}

void MacBoardScene::SetStatusBar() {
    const Action<void()> leave(this, &MacBoardScene::EscapeInput);
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/true);
    bar.SetStatusBarProfileMode();
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarBackMove("back_board", leave);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, leave);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/true, /*interactable=*/true);
    bar.MenuUI()->SetUISubMenuMacBoard(/*interactable=*/false);
}

void MacBoardScene::EscapeInput() { SceneLoader::SceneLoad(SceneType::Main); }

void MacBoardScene::SceneExit() {
    SceneBase::SceneExit();
    _macBoardUI->Clear();
    StatusBarUI::Instance()->MenuUI()->SetUISubMenuMacBoard(/*interactable=*/true);
    StatusBarUI::Instance()->PopStatusBarBackMove();
}
