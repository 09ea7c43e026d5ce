#pragma once

#include "client/avatar/wardrobe/WardrobeScene.h"

// Where the player changes his clothes; see DressroomSceneUI.
class DressroomScene : public WardrobeScene {
    COMPONENT(DressroomScene, WardrobeScene)
    SCENE_INFO(DressroomScene, Dressroom)
};
