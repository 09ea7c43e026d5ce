#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class Sprite;
class TextLabel;

// The mark of a level on the rail.
class SeasonPassRewardPointObject : public CommonBehaviour {
    COMPONENT(SeasonPassRewardPointObject, CommonBehaviour)
public:
    void SetUI(int level);

private:
    Ref<Image> _pointimage;
    std::vector<Shared<Sprite>> _pointSprites; // reached, and still ahead
    Ref<TextLabel> _levelText;
};
