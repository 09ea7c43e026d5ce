#pragma once

#include "client/app/scenes/SceneBase.h"

// Three screens as features have them, to try the parts that they are made of, and to copy from.
class ExampleScene : public SceneBase {
    COMPONENT(ExampleScene, SceneBase)
public:
    ExampleScene() : SceneBase(SceneType::Max) {} // beyond those of the game

private:
    void Start() override;
    void OnClickShop();
    void OnClickMail();
    void OnClickSettings();
};
