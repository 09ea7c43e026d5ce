/*
 * Declares the scene that hosts the puzzle: its start launches a task that opens the controller,
 * and the escape input is overridden to do nothing.
 */
#pragma once

#include "client/app/scenes/SceneBase.h"
#include "engine/task/Task.h"

class ShowPuzzleController;

// The play itself. Its pause has the way out.
class ShowPuzzleInGameScene : public SceneBase {
    COMPONENT(ShowPuzzleInGameScene, SceneBase)
    SCENE_INFO(ShowPuzzleInGameScene, ShowPuzzleInGame)
public:
    SceneType SceneAnew() const override { return SceneType::None; }

protected:
    void Start() override;
    void EscapeInput() override {}

private:
    Task<> StartPlay();

    Ref<ShowPuzzleController> _showPuzzleController;
};
