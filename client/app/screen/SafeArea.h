#pragma once

#include "client/base/CommonBehaviour.h"

// Keeps rectangles clear of a notch: as far from the right edge as from the left, so that they stay in the middle.
class SafeArea : public CommonBehaviour {
    COMPONENT(SafeArea, CommonBehaviour)
protected:
    void Start() override;

private:
    std::vector<Ref<RectTransform>> _rectTransform;
    std::vector<Ref<RectTransform>> _wholeWidth; // lie in one of these, and go on to the edges of the screen
};
