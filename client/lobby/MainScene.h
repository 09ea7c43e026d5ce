#pragma once

#include "client/app/scenes/SceneBase.h"

// The lobby.
class MainScene : public SceneBase {
    COMPONENT(MainScene, SceneBase)
    SCENE_INFO(MainScene, Main)
protected:
    void Start() override;
};
