/*
 * Runs the opening of a scene below the bar: it covers the screen, sets the bar up, lets the
 * derived scene prepare in the dark, fades in, slides the parts in and greets. Start launches
 * Begin as a task, and its waits keep these steps in order. SetStatusBar may add a way back, which
 * SceneExit takes off again.
 */
#include "client/statusbar/StatusBarScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/BGMPlayer.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"

DESCRIBE(StatusBarScene, _appearDisappearObjectList, _titleKey, _hasChatButton, _hasRoomForChat)

void StatusBarScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(Begin());
}

Task<> StatusBarScene::Begin() {
    co_await Wait::NextFrame();
    SetStatusBar();
    co_await Prepare();
    FadeInOut::Instance()->FadeIn();
    // FadeIn isn't awaited, so its duration is waited out here; otherwise the parts would slide in
    // while it is still dark.
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    for (const Ref<AppearDisappearMoveObject>& part : _appearDisappearObjectList) part->AppearAction();
    co_await Wait::Seconds(GetMaxAppearDisappearDurationTime());
    StatusBarUI::Instance()->CheckConditionFreeItem();
    co_await Greet();
}

void StatusBarScene::SetStatusBar() {
    const Action<void()> leave(this, &StatusBarScene::Leave);
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    // This forgets all ways back, so it has to come before the scene adds its own.
    bar.SetStatusBarProfileMode();
    if (!_titleKey.empty()) bar.SetStatusBarBackMove(_titleKey, leave);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, leave);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(_hasChatButton, /*interactable=*/_hasChatButton);
}

void StatusBarScene::Leave() { SceneLoader::SceneLoad(SceneType::Main); }

void StatusBarScene::SceneExit() {
    SceneBase::SceneExit();
    // The same test as in SetStatusBar, so that the scene removes a way back just when it added
    // one there.
    if (!_titleKey.empty()) StatusBarUI::Instance()->PopStatusBarBackMove();
}
