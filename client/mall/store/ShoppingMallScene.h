#pragma once

#include "client/avatar/wardrobe/WardrobeScene.h"
#include "protocol/Models.h"

// The costume mall; see ShoppingMallUI.
class ShoppingMallScene : public WardrobeScene {
    COMPONENT(ShoppingMallScene, WardrobeScene)
    SCENE_INFO(ShoppingMallScene, ShoppingMall)
public:
    void RecvSavePointGet(const std::vector<Messages::GiftItemInfo>& savePointList); // what a purchase has brought

protected:
    Task<> Prepare() override;
    Task<> Greet() override;

private:
    void CheckAddSequencePopUpGroup();
};
