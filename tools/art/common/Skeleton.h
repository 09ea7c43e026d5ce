#pragma once

#include "engine/core/Vector.h"

#include <array>
#include <string>
#include <vector>

// The bones that all parts are bound to and all clips turn. Places are those of the recipes: centimetres above the
// floor, y up, the figure faces +z and +x is its left. At rest no bone is turned: the legs stand straight, and the arms
// point down and outwards by ArmAtRestDegrees, palms to the thighs.
//
// Both figures have the same trunk and legs, so that one clip plants the feet of both. The boy has wider shoulders, and
// is larger only by the scale of the object that the hips hang from.
enum class Figure { Girl, Boy };
enum class Side { Left, Right };
inline constexpr std::array<Side, 2> BothSides = {Side::Left, Side::Right};

// From Collar on there is one for each side. Shoulder lies where Arm does and follows it without its twist; Wrist lies
// where Hand does and has the forearm's twist without the hand's bend.
enum class Bone {
    Hips,
    Spine,
    Chest,
    Neck,
    Head,
    Collar,
    Shoulder,
    Arm,
    Forearm,
    Wrist,
    Hand,
    Thigh,
    Shin,
    Foot,
    Toe,
    Thumb1,
    Thumb2,
    Index1,
    Index2,
    Middle1,
    Middle2,
    Ring1,
    Ring2,
    Little1,
    Little2
};

class Skeleton {
public:
    static constexpr int TrunkBones = static_cast<int>(Bone::Collar);
    static constexpr int BonesOfSide = static_cast<int>(Bone::Little2) + 1 - TrunkBones;
    static constexpr int BoneCount = TrunkBones + 2 * BonesOfSide;
    static constexpr int FingerCount = 5;
    static constexpr int NoParent = -1;
    static constexpr float ArmAtRestDegrees = 45;
    static constexpr float UpperArmLength = 20.5f, ForearmLength = 18.5f, ThighLength = 34, ShinLength = 36;
    static constexpr Vector3 HeadCentre = {0, 138, 0.5f};

    struct Joint {
        std::string name; // "Hips", "LeftForearm", "RightIndex2"
        int parent;       // comes earlier in the list
        Vector3 place;
    };

    explicit Skeleton(Figure figure);

    static constexpr int IndexOf(Bone bone, Side side = Side::Left) {
        int index = static_cast<int>(bone);
        return side == Side::Right && index >= TrunkBones ? index + BonesOfSide : index;
    }
    // Finger 0 is the thumb; joint 0 is the one at the palm.
    static constexpr Bone FingerBone(int finger, int joint) {
        return static_cast<Bone>(static_cast<int>(Bone::Thumb1) + 2 * finger + joint);
    }

    const std::vector<Joint>& Bones() const { return _bones; } // by IndexOf
    // What isn't a bone, but has things hung on it: "HeadTop", "Back", "LeftHandEffect", "RightFootEffect".
    const std::vector<Joint>& Anchors() const { return _anchors; }
    Vector3 Place(Bone bone, Side side = Side::Left) const { return _bones[IndexOf(bone, side)].place; }
    Vector3 FromParent(const Joint& joint) const;
    // The place of what is given along the left arm as if that hung straight down from its shoulder.
    Vector3 OnArm(Vector3 fromShoulder) const;
    float Scale() const { return _scale; }

private:
    void AddSide(Side side);

    Vector3 _shoulder;
    float _scale;
    std::vector<Joint> _bones, _anchors;
};
