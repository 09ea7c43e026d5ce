#pragma once

#include "tools/art/motions/Body.h"

// One arm of a motion. It goes from key to key by direction and length, not by place, so the hand swings round the
// shoulder in an arc.
class Arm {
public:
    // `shoulder` is the place of the left joint on the figure that the motion is meant for.
    Arm(const Choreography& choreography, const Body& body, const Skeleton& skeleton, Vector3 shoulder, float scale,
        Side side);

    void Bend(float beat, Pose& pose) const; // after the body

private:
    struct Key : ArmKey {
        float swivel;     // of the elbow round the line from shoulder to wrist
        Vector3 handTurn; // bend, wag and twist
    };

    Placement ShoulderIn(const Pose& pose) const;
    Placement AnchorOf(const ArmKey& key, float beat, const Pose& pose) const;
    Vector3 WristOf(const ArmKey& key, float beat, const Pose& pose) const;
    Key Solve(const ArmKey& key, float beat, const Pose& pose) const;
    Vector3 WristAt(float beat, const Pose& pose) const;
    Vector3 ClearOfBody(Vector3 wrist, const Pose& pose) const;
    void Set(Bone bone, const Quaternion& fromChest, Pose& pose) const;
    void CurlFingers(float beat, const Quaternion& hand, Pose& pose) const;

    const Choreography& _choreography;
    const Skeleton& _skeleton;
    Vector3 _shoulder;
    float _scale;
    Side _side;
    Track<Key> _keys;
};
