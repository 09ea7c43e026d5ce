#pragma once

#include "tools/art/motions/Space.h"

// Every bone in the room; a turn is that of the whole bone from its rest, not from its parent.
class Pose {
public:
    explicit Pose(const Skeleton& skeleton) : _skeleton(&skeleton) {}

    const Placement& Of(Bone bone, Side side = Side::Left) const { return _bones[Skeleton::IndexOf(bone, side)]; }
    Vector3 JointOf(Bone bone, Side side) const; // where its parent holds it, also before it is set
    // Where something that lies at a place of the resting figure has gone with a bone.
    Vector3 Carried(Vector3 atRest, Bone bone, Side side = Side::Left) const;
    Quaternion TurnFromParent(int index) const;

    void SetHips(const Placement& hips) { _bones[Skeleton::IndexOf(Bone::Hips)] = hips; }
    void Set(Bone bone, Side side, const Quaternion& turn); // after its parent

private:
    const Skeleton* _skeleton;
    std::array<Placement, Skeleton::BoneCount> _bones;
};
