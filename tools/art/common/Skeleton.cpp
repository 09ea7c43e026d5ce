/*
 * Builds the resting skeleton of a figure as flat lists of joints, with places measured from the
 * floor and not from the parent. The constructor lays down the trunk, then AddSide appends the
 * left side and the right one, so that the order is the one IndexOf counts on. Arm and hand are
 * described as hanging straight down, and OnArm swings them out to their resting angle. FromParent
 * turns a place into an offset when one is needed.
 */
#include "tools/art/common/Skeleton.h"

namespace {

constexpr Vector3 GirlShoulder = {10.1f, 110.8f, -0.6f}, BoyShoulder = {12.3f, 110.6f, -0.6f};
// Not applied to the places here, only handed out by Scale().
constexpr float BoyScale = 1.05f;
constexpr float HipJoint = 5.9f; // from the middle

// Measured from the shoulder, so both figures get the same hand. The wrist is at -20.5 - 18.5 =
// -39, which puts the index finger's base 7.6 beyond it.
struct Finger {
    const char* name;
    Vector3 base, middle; // along the arm
};
// In the order of the pairs in Bone, from which FingerBone computes its result.
constexpr Finger Fingers[Skeleton::FingerCount] = {
    {"Thumb", {-0.3f, -41, 1.6f}, {-0.9f, -43.8f, 4}},  {"Index", {0, -46.6f, 2.4f}, {0, -49.8f, 2.5f}},
    {"Middle", {0, -46.8f, 0.8f}, {0, -50.2f, 0.8f}},   {"Ring", {0, -46.6f, -0.8f}, {0, -49.8f, -0.9f}},
    {"Little", {0, -46.1f, -2.4f}, {0, -48.6f, -2.5f}},
};

} // namespace

Skeleton::Skeleton(Figure figure)
    : _shoulder(figure == Figure::Boy ? BoyShoulder : GirlShoulder), _scale(figure == Figure::Boy ? BoyScale : 1) {
    // Must follow the order of Bone, as Place uses IndexOf as the position in this list.
    _bones = {{"Hips", NoParent, {0, 82, 0}},
              {"Spine", IndexOf(Bone::Hips), {0, 91, 0}},
              {"Chest", IndexOf(Bone::Spine), {0, 101, 0}},
              {"Neck", IndexOf(Bone::Chest), {0, 117, -1}},
              {"Head", IndexOf(Bone::Neck), {0, 124, -0.8f}}};
    _anchors = {{"HeadTop", IndexOf(Bone::Head), {0, 152.2f, 0.5f}},
                {"HeadCentre", IndexOf(Bone::Head), HeadCentre},
                {"Back", IndexOf(Bone::Chest), {0, 107, -7}},
                {"Waist", IndexOf(Bone::Hips), {0, 86, -7}}};
    for (Side side : BothSides) AddSide(side);
}

void Skeleton::AddSide(Side side) {
    // Everything is given for the left and mirrored in x for the right. IndexOf ignores the side
    // for parents in the trunk.
    auto add = [side](std::vector<Joint>& joints, const std::string& name, Bone parent, Vector3 onTheLeft) {
        bool isLeft = side == Side::Left;
        joints.push_back(
            {(isLeft ? "Left" : "Right") + name, IndexOf(parent, side), onTheLeft * Vector3(isLeft ? 1 : -1, 1, 1)});
    };
    Vector3 wrist = OnArm({0, -UpperArmLength - ForearmLength, 0});
    float ankle = 9;
    // The same order as in Bone again, with BonesOfSide = 20 bones in all: LeftHand is 10 and
    // RightHand 30. A bone left out or swapped would shift those after it.
    add(_bones, "Collar", Bone::Chest, {2, 113, -0.6f});
    add(_bones, "Shoulder", Bone::Collar, _shoulder);
    add(_bones, "Arm", Bone::Collar, _shoulder);
    add(_bones, "Forearm", Bone::Arm, OnArm({0, -UpperArmLength, 0}));
    add(_bones, "Wrist", Bone::Forearm, wrist);
    add(_bones, "Hand", Bone::Forearm, wrist);
    // Added up from the floor: 9 + 36 + 34 = 79.
    add(_bones, "Thigh", Bone::Hips, {HipJoint, ankle + ShinLength + ThighLength, 0});
    add(_bones, "Shin", Bone::Thigh, {HipJoint, ankle + ShinLength, 0});
    add(_bones, "Foot", Bone::Shin, {HipJoint, ankle, 0});
    add(_bones, "Toe", Bone::Foot, {HipJoint, 0, 9});
    for (int finger = 0; finger < FingerCount; ++finger) {
        std::string name = Fingers[finger].name;
        add(_bones, name + "1", Bone::Hand, OnArm(Fingers[finger].base));
        add(_bones, name + "2", FingerBone(finger, 0), OnArm(Fingers[finger].middle));
    }
    add(_anchors, "HandEffect", Bone::Hand, OnArm({-2, -45, 0}));
    add(_anchors, "FootEffect", Bone::Foot, {HipJoint, 3, 3});
}

Vector3 Skeleton::FromParent(const Joint& joint) const {
    // Subtracting is enough because no bone is turned at rest. It works for anchors too, whose
    // parents are also indices into _bones.
    return joint.parent == NoParent ? joint.place : joint.place - _bones[joint.parent].place;
}

Vector3 Skeleton::OnArm(Vector3 fromShoulder) const {
    // A turn around z. The girl's elbow, 20.5 below the shoulder, moves 14.5 outwards and ends
    // 14.5 below it, at about (24.6, 96.3).
    float sine = std::sin(ArmAtRestDegrees * DegreesToRadians), cosine = std::cos(ArmAtRestDegrees * DegreesToRadians);
    return _shoulder + Vector3(fromShoulder.x * cosine - fromShoulder.y * sine,
                               fromShoulder.x * sine + fromShoulder.y * cosine, fromShoulder.z);
}
