#pragma once

#include "client/ui/motion/RandomMotion.h"

class Image;

// Fades images; with `_isPingpong` in and out within a step.
class RandomAlpha : public RandomMotion {
    COMPONENT(RandomAlpha, RandomMotion)
protected:
    TweenHandle Step(float seconds, TweenOptions options) override;
    virtual void SetAlpha(float alpha);

private:
    std::vector<Ref<Image>> _alphaImageList;
    float _minAlpha = 0, _maxAlpha = 1;
    bool _isPingpong = true;
};
