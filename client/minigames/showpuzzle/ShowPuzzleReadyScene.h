/*
 * A status bar scene that holds the puzzle panel and supplies its own preparation and greeting.
 */
#pragma once

#include "client/statusbar/StatusBarScene.h"

class ShowPuzzle;

class ShowPuzzleReadyScene : public StatusBarScene {
    COMPONENT(ShowPuzzleReadyScene, StatusBarScene)
    SCENE_INFO(ShowPuzzleReadyScene, ShowPuzzleReady)
protected:
    Task<> Prepare() override;
    Task<> Greet() override;

private:
    Ref<ShowPuzzle> _showPuzzle;
};
