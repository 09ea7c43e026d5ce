#pragma once

#include "client/avatar/wardrobe/WardrobeScene.h"

// Where a couple buys what it wears together; see CoupleStoreUI.
class CoupleStoreScene : public WardrobeScene {
    COMPONENT(CoupleStoreScene, WardrobeScene)
    SCENE_INFO(CoupleStoreScene, CoupleStore)

protected:
    Task<> Prepare() override;
};
