#pragma once

#include "engine/core/Describe.h"

// Something that is marked in an animation, and told when its time has come.
struct ClipEvent {
    RECORD(ClipEvent)
    float time = 0;
    std::string name;

    // Adds the names of those that lie after one time and not after another. What repeats has a length.
    static void Collect(const std::vector<ClipEvent>& events, double after, double until, double length,
                        std::vector<std::string>& due);
};
