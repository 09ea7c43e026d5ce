#pragma once

#include "engine/core/Vector.h"

#include <string>
#include <vector>

// How one bone moves during a clip. It is found by its name, anywhere below the animated object.
struct BoneTrack {
    template <class T> struct Keys {
        std::vector<float> times; // rising; none: the clip leaves this alone
        std::vector<T> values;    // as many
        bool isStepped = false;

        bool IsEmpty() const { return times.empty(); }
        T At(float time) const;
    };

    std::string name;
    Keys<Quaternion> rotations;
    Keys<Vector3> shifts; // from its place at rest, which isn't the same in every figure
    Keys<Vector3> scales;

    float Length() const;
};
