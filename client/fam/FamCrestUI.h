#pragma once

#include "client/base/CommonBehaviour.h"

class Image;

// The shield by which a fam is known at a glance: each number has its own colour and figure.
class FamCrestUI : public CommonBehaviour {
    COMPONENT(FamCrestUI, CommonBehaviour)
public:
    void SetFam(int64_t famSeq);

private:
    Ref<Image> _shieldImage, _figureImage;
    std::vector<Color> _shieldColors;
    std::vector<Shared<Sprite>> _figureSprites;
};
