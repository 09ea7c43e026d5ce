#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/Tween.h"

// A page of the dancing hall. It fades in.
class MainDancingHall_Page : public CommonBehaviour {
    COMPONENT(MainDancingHall_Page, CommonBehaviour)
public:
    void Open();
    void Close() { GetObject().SetActive(false); }

private:
    Ref<CanvasGroup> _contentGroup;
    float _appearTime = 0.3f;
    TweenEaseType _appearType = TweenEaseType::easeOutCubic;
};
