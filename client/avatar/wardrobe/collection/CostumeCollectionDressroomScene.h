#pragma once

#include "client/avatar/wardrobe/WardrobeScene.h"

// Where the player decorates his costumes; see CostumeCollectionDressroomUI.
class CostumeCollectionDressroomScene : public WardrobeScene {
    COMPONENT(CostumeCollectionDressroomScene, WardrobeScene)
    SCENE_INFO(CostumeCollectionDressroomScene, CostumeCollectionDressroom)
};
