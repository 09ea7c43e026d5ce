#pragma once

#include "engine/scene/SceneObject.h"

#include <unordered_map>

// Watches the screen until all has come to rest, whatever moves it: tweens, animators, tasks or a list that was flung.
// What goes on for longer than any opening does, such as a twinkling light, belongs to the screen at rest.
class Movements {
public:
    static constexpr float LongestSequence = 3; // seconds: on a busy screen something new begins all the time

    bool HaveEnded(); // is asked once in each frame

private:
    struct Watched {
        uint32_t changeCount;
        std::optional<double> firstMove;
    };

    std::unordered_map<Ref<SceneObject>, Watched> _objects;
    double _lastOpening = 0;
};
