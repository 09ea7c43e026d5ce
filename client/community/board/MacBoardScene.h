#pragma once

#include "client/app/scenes/SceneBase.h"

class MacBoardSceneUI;

// The bulletin board: people to meet, and four boards on which they write about themselves.
class MacBoardScene : public SceneBase {
    COMPONENT(MacBoardScene, SceneBase)
    SCENE_INFO(MacBoardScene, MacBoard)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override;

private:
    Task<> StartMacBoardScene();
    void SetStatusBar();

    Ref<MacBoardSceneUI> _macBoardUI;
};
