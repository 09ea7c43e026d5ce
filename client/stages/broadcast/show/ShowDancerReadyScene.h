#pragma once

#include "client/app/scenes/SceneBase.h"

class ShowDancer;

// Where a dancer gets ready to go on air.
class ShowDancerReadyScene : public SceneBase {
    COMPONENT(ShowDancerReadyScene, SceneBase)
    SCENE_INFO(ShowDancerReadyScene, ShowDancerReady)
public:
    void SceneExit() override;

protected:
    void Start() override;

private:
    Task<> Begin();
    void SetStatusBar();

    Ref<ShowDancer> _showDancer;
};
