#pragma once

#include "client/statusbar/StatusBarScene.h"

class ShowDancer;

// Where a dancer gets ready to go on air.
class ShowDancerReadyScene : public StatusBarScene {
    COMPONENT(ShowDancerReadyScene, StatusBarScene)
    SCENE_INFO(ShowDancerReadyScene, ShowDancerReady)
protected:
    Task<> Prepare() override;
    Task<> Greet() override;

private:
    Ref<ShowDancer> _showDancer;
};
