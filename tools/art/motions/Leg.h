#pragma once

#include "tools/art/motions/Choreography.h"
#include "tools/art/motions/Pose.h"

// One leg of a motion. A foot on the floor stays where it was put, and rolls or turns over its ball; one that goes
// elsewhere is lifted by itself.
class Leg {
public:
    Leg(const Choreography& choreography, const Skeleton& skeleton, Side side);

    // How far a hip joint at this place must come down for the foot to stand; below 0 the knee has that much to give.
    float Shortfall(float beat, Vector3 hipJoint) const;
    void Bend(float beat, Pose& pose) const; // after the hips

private:
    struct Key : FootKey {
        Vector3 spot;  // in the room, of one on the floor
        float support; // 1 on the floor, 0 in the air
    };
    struct Foot {
        Vector3 ankle;
        Quaternion heading;
        float heel, height, support;
    };

    Vector3 BallOf(const Key& key, float beat) const;
    float YawAt(float beat) const;
    Foot FootAt(float beat) const;
    void Step(float beat, Vector3& ball, float& heel) const;

    const Choreography& _choreography;
    Side _side;
    Vector3 _ankleFromBall;
    Track<Key> _keys;
};
