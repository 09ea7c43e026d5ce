#pragma once

#include "client/app/scenes/SceneBase.h"

class AppearDisappearMoveObject;
class LordOfStar_MainUI;

// The star episodes: a map for each season and difficulty.
class LordOfStarScene : public SceneBase {
    COMPONENT(LordOfStarScene, SceneBase)
    SCENE_INFO(LordOfStarScene, LordOfStar)
public:
    void SceneExit() override;

protected:
    void Start() override;
    void EscapeInput() override;

private:
    Task<> StartLordOfStarScene();
    void SetStatusBar();
    Task<> Appear();

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    Ref<LordOfStar_MainUI> _map;
};
