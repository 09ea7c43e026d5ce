#pragma once

#include "client/statusbar/StatusBarScene.h"

class MacBoardSceneUI;

// The bulletin board: people to meet, and four boards on which they write about themselves.
class MacBoardScene : public StatusBarScene {
    COMPONENT(MacBoardScene, StatusBarScene)
    SCENE_INFO(MacBoardScene, MacBoard)
public:
    void SceneExit() override;

protected:
    Task<> Prepare() override;

private:
    Ref<MacBoardSceneUI> _macBoardUI;
};
