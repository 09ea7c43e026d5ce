#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/app/Screen.h"

// Fits rectangles into the safe area on the chosen edges, for screens that can be turned.
class CustomSafeArea : public CommonBehaviour {
    COMPONENT(CustomSafeArea, CommonBehaviour)
public:
    void SetCustomSafeArea(Screen::Orientation screenMode, bool useLeft, bool useRight, bool useTop, bool useBottom);

private:
    std::vector<Ref<RectTransform>> _rectTransform;
};
