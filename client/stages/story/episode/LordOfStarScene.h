#pragma once

#include "client/statusbar/StatusBarScene.h"

class LordOfStar_MainUI;

// The star episodes: a map for each season and difficulty.
class LordOfStarScene : public StatusBarScene {
    COMPONENT(LordOfStarScene, StatusBarScene)
    SCENE_INFO(LordOfStarScene, LordOfStar)
public:
    void SceneExit() override;

protected:
    Task<> Prepare() override;
    Task<> Greet() override;

private:
    Ref<LordOfStar_MainUI> _map;
};
