#pragma once

#include "client/app/scenes/SceneBase.h"

class Image;
class Sprite;

// The first scene. It brings everything that stays for the whole run.
class LogoScene : public SceneBase {
    COMPONENT(LogoScene, SceneBase)
    SCENE_INFO(LogoScene, Logo)
public:
    SceneType SceneAnew() const override { return SceneType::None; }

protected:
    void Start() override;

private:
    Task<> ShowLogos();

    float waitTime = 2; // seconds after the last logo
    Ref<Image> _ciImage;
    std::vector<Shared<Sprite>> _ciSpriteList;
    float _ciChangeTime = 1; // seconds for each logo
};
