#pragma once

#include "engine/core/Action.h"

struct ScreenSizeChecker {
    // With the height of the screen divided by its width, whenever that has changed.
    inline static Event<float> ScreenSizeChangeAction;
};
