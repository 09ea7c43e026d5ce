/*
 * Opens the puzzle before the screen fades in, a frame later, and sees to the music only when the
 * time of the fade is over.
 */
#include "client/minigames/showpuzzle/ShowPuzzleInGameScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/lobby/BGMPlayer.h"
#include "client/minigames/showpuzzle/ShowPuzzleController.h"

DESCRIBE(ShowPuzzleInGameScene, _showPuzzleController)

void ShowPuzzleInGameScene::Start() {
    SceneBase::Start();
    StartTask(StartPlay());
}

Task<> ShowPuzzleInGameScene::StartPlay() {
    _showPuzzleController->Open();
    co_await Wait::NextFrame();
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    BGMPlayer& player = *BGMPlayer::Instance();
    // Music that is paused isn't started here.
    if (player.IsFirst() && !player.IsPause()) player.OnClickPlay();
    player.ExitInGamePlayBGM();
}
