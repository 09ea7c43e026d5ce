/*
 * Works out a pose from the beat through const methods; the choreography and the skeleton are held
 * by reference and have to outlive the object.
 */
#pragma once

#include "tools/art/motions/Leg.h"

// A motion without its arms: trunk, head and legs.
class Body {
public:
    Body(const Choreography& choreography, const Skeleton& skeleton);
    Pose At(float beat) const;

private:
    Vector3 Angles(const Track<Vector3>& track, Swing::Part part, float beat) const;
    float Bounce(float beat) const;
    Placement HipsAt(float beat, const Quaternion& turn) const;

    const Choreography& _choreography;
    const Skeleton& _skeleton;
    Sided<Leg> _legs;
};
