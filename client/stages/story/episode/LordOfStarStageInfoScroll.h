#pragma once

#include "client/base/CommonBehaviour.h"

class ScrollView;

// A text that scrolls only when it is too long for its place.
class LordOfStarStageInfoScroll : public CommonBehaviour {
    COMPONENT(LordOfStarStageInfoScroll, CommonBehaviour)
public:
    void CheckScroll(); // after a new text

private:
    Ref<ScrollView> _scrollRect;
    Ref<RectTransform> _scrollRectRectTransform, _checkRectTransform; // its place, and what it holds
    float _yOffset = 0;
};
