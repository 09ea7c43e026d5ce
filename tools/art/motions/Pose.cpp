/*
 * Places each bone by its parent's placement, so bones must be set from the hips outward.
 */
#include "tools/art/motions/Pose.h"

Vector3 Pose::JointOf(Bone bone, Side side) const {
    const Skeleton::Joint& joint = _skeleton->Bones()[Skeleton::IndexOf(bone, side)];
    return _bones[joint.parent].Point(_skeleton->FromParent(joint));
}

Vector3 Pose::Carried(Vector3 atRest, Bone bone, Side side) const {
    // A placement counts from the bone's joint, so the joint's resting place is taken off first.
    return Of(bone, side).Point(atRest - _skeleton->Place(bone, side));
}

Quaternion Pose::TurnFromParent(int index) const {
    int parent = _skeleton->Bones()[index].parent;
    // Takes the parent's turn off; the root keeps its own.
    return parent == Skeleton::NoParent ? _bones[index].turn : _bones[parent].turn.Inverse() * _bones[index].turn;
}

void Pose::Set(Bone bone, Side side, const Quaternion& turn) {
    _bones[Skeleton::IndexOf(bone, side)] = {JointOf(bone, side), turn};
}
