#pragma once

#include "client/app/scenes/SceneBase.h"
#include "engine/task/Task.h"

class ShowPuzzle;

class ShowPuzzleReadyScene : public SceneBase {
    COMPONENT(ShowPuzzleReadyScene, SceneBase)
    SCENE_INFO(ShowPuzzleReadyScene, ShowPuzzleReady)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override { Back_MainScene(); }

private:
    void DisConnectSocketAndClearNetData();
    void SetStatusBar();
    void Back_MainScene();
    Task<> StartReady();

    Ref<ShowPuzzle> _showPuzzle;
};
