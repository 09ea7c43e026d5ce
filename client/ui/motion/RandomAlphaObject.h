#pragma once

#include "client/ui/motion/RandomAlpha.h"

class Renderer;

// Spare: no screen uses it yet.
// Fades what stands in the scene.
class RandomAlphaObject : public RandomAlpha {
    COMPONENT(RandomAlphaObject, RandomAlpha)
protected:
    void SetAlpha(float alpha) override;

private:
    std::vector<Ref<Renderer>> _alphaObjectList;
};
