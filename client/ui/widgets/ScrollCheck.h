#pragma once

#include "client/base/CommonBehaviour.h"

class ScrollView;

// Lets a view scroll only while its content is too large for it: what is seen as a whole doesn't give way to a finger.
class ScrollCheck : public CommonBehaviour {
    COMPONENT(ScrollCheck, CommonBehaviour)
protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void CheckScroll();

    Ref<ScrollView> _scrollRect;
    bool _isVertical = true;
    float _offset = 0; // how much room the content wants around it
};
