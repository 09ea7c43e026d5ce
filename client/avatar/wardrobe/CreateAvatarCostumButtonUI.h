#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class Sprite;

// Spare: no screen uses it yet.
// A choice whose picture shows whether it is taken.
class CreateAvatarCostumButtonUI : public CommonBehaviour {
    COMPONENT(CreateAvatarCostumButtonUI, CommonBehaviour)
public:
    void SetSprite(bool isSelect);

private:
    Ref<Image> _selectImage;
    Shared<Sprite> _selectSprite, _normalSprite;
};
