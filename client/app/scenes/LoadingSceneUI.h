/*
 * Holds an image and the sprites from which Wake picks one, once per waking.
 */
#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class Sprite;

// Another picture each time.
class LoadingSceneUI : public CommonBehaviour {
    COMPONENT(LoadingSceneUI, CommonBehaviour)
protected:
    void Wake() override;

private:
    Ref<Image> _randomChangeImage;
    std::vector<Shared<Sprite>> _randomSpriteList;
};
