#pragma once

#include "tools/art/motions/Space.h"

// Two bones with a hinge between them.
struct Limb {
    struct Turns {
        Quaternion upper, lower;
    };

    float upperLength, lowerLength;
    Vector3 along, bendsTo; // at rest

    constexpr float Length() const { return upperLength + lowerLength; }
    // From the origin to the target, or as near as it gets, with the hinge toward the pole.
    Turns Reach(Vector3 target, Vector3 pole) const;
};
