#pragma once

#include "engine/core/Describe.h"

// A number that follows the time, smoothly from key to key. In a file: "time value" for each key, several divided by
// ";", and where it matters the slopes before and after it: "0 0; 0.4 1 2.5 -1.7; 1 0". Otherwise the way through the
// keys has no corners and no overshoot. "loop;" in front repeats it before and after the keys.
struct AnimationCurve {
    struct Key {
        float time = 0, value = 0;
        float inSlope = 0, outSlope = 0;
        friend bool operator==(const Key&, const Key&) = default;
    };

    std::vector<Key> keys;  // by time
    bool isLooping = false; // otherwise the first and the last value hold on

    bool IsEmpty() const { return keys.empty(); }
    float Evaluate(float time) const; // 0 without keys
    void Smooth(size_t key);          // gives a key the slopes of a way without corners

    friend bool operator==(const AnimationCurve&, const AnimationCurve&) = default;
};
template <> const TypeInfo& TypeOf<AnimationCurve>();
