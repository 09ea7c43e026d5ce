#pragma once

#include "client/app/scenes/SceneBase.h"

// Stands between two scenes: releases what the last one used and amuses the player while the next one loads.
class LoadingScene : public SceneBase {
    COMPONENT(LoadingScene, SceneBase)
    SCENE_INFO(LoadingScene, Loading)
public:
    bool LoadedDone() const override { return _isSceneLoadedDone; }

protected:
    void Start() override;
    void EscapeInput() override {}

private:
    Task<> Prepare();

    bool _isSceneLoadedDone = false;
};
