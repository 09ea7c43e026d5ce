#pragma once

#include "client/app/CommonBehaviour.h"

enum class ScreenOrientation;

// Fits rectangles into the safe area on the chosen edges, for screens that can be turned.
class CustomSafeArea : public CommonBehaviour {
    COMPONENT(CustomSafeArea, CommonBehaviour)
public:
    void SetCustomSafeArea(ScreenOrientation screenMode, bool useLeft, bool useRight, bool useTop, bool useBottom);

private:
    std::vector<Ref<RectTransform>> _rectTransform;
};
