#pragma once

#include "client/base/CommonBehaviour.h"

class CanvasGroup;

// Something in the world, such as the name of a dancer, that isn't seen while a StageCover lies over a part of it.
class FadeBehindCover : public CommonBehaviour {
    COMPONENT(FadeBehindCover, CommonBehaviour)
protected:
    void OnEnabled() override;
    void LateUpdate() override;

private:
    Ref<CanvasGroup> _group;
    Ref<RectTransform> _area; // what has to be seen whole
    float _seconds = 0.15f;   // for a whole fade
    float _freeFor = 0;       // seconds since a cover lay over it
};
