#pragma once

#include "client/app/scenes/SceneBase.h"

// The scene in which all dances but the practice one take place.
class InGameScene : public SceneBase {
    COMPONENT(InGameScene, SceneBase)
    SCENE_INFO(InGameScene, InGame)
public:
    bool isPauseBluetooth = false; // the game paused because the sound went to another device

protected:
    bool AllowsMultiTouch() const override { return true; }
};
