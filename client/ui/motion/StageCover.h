#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

class CanvasGroup;

// A part of the screen that lies over a stage, such as a scoreboard. What floats over the heads of the dancers
// shouldn't stick out from behind it; see FadeBehindCover.
class StageCover : public CommonBehaviour {
    COMPONENT(StageCover, CommonBehaviour)
public:
    static Rect OnScreen(const RectTransform& rect);
    static bool Hides(Rect onScreen); // a good part of it

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void LateUpdate() override;

private:
    Ref<CanvasGroup> _group; // that may have made it invisible
    Rect _area;              // on the screen in this frame; empty when it can't be seen
};
