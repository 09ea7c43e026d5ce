/*
 * Opens the board's UI when the scene is prepared and closes its panels on exit; the status bar's
 * board entry is locked in between.
 */
#include "client/community/board/MacBoardScene.h"

#include "client/community/board/MacBoardSceneUI.h"
#include "client/statusbar/StatusBarUI.h"

DESCRIBE(MacBoardScene, _macBoardUI)

Task<> MacBoardScene::Prepare() {
    StatusBarUI::Instance()->MenuUI()->SetUISubMenuMacBoard(/*interactable=*/false);
    _macBoardUI->Open();
    co_return;
}

void MacBoardScene::SceneExit() {
    Base::SceneExit();
    _macBoardUI->Clear();
    StatusBarUI::Instance()->MenuUI()->SetUISubMenuMacBoard(/*interactable=*/true);
}
