/*
 * Moves an arm's wrist from key to key and fits collar bone, arm, forearm, hand and fingers to it.
 * The constructor solves the keys against the body's pose on their own beats; Bend then mixes the
 * solved keys for one beat and writes the bones. Both count in the chest's space and as for a left
 * arm, with OnSide mirroring on the way in and out. The pose must already hold trunk and legs,
 * because the anchors and the clearing of the body read them.
 */
#include "tools/art/motions/Arm.h"

#include "tools/art/motions/Limb.h"

#include <algorithm>

namespace {

const Quaternion AtRest = Quaternion::AngleAxis(Skeleton::ArmAtRestDegrees, Forward);
const Vector3 Along = AtRest * -Up, Palm = AtRest * -Outward;
const Limb ArmBones = {Skeleton::UpperArmLength, Skeleton::ForearmLength, Along, -Forward};

// Directions count from the middle of all that an arm can reach. The opposite one lies behind the other shoulder.
const Vector3 Middle = Vector3(0.6f, -0.1f, 0.8f).Normalized();
const Vector3 ElbowInMiddle = Across({0.7f, -0.6f, -0.6f}, Middle);

constexpr float HandLag = 0.08f, DragPerCentimetre = 3, FarthestDrag = 26;
constexpr float FarthestBend = 80, FarthestWag = 38, FarthestTwist = 125;
constexpr float FoldOnLongWays = 0.3f; // of its length, half way between opposite directions

// What a wrist keeps out of: a head with its hair, and a dressed trunk.
constexpr float HeadRadius = 17;
constexpr Vector3 TrunkRadii = {12.5f, 36, 10.5f};

// The way from the middle as an angle across it, and the length along it. Any mixture of these is a reach again.
Vector3 ToReach(Vector3 wrist) {
    float angle = std::acos(std::clamp(Dot(wrist.Normalized(), Middle), -1.0f, 1.0f));
    return Across(wrist.Normalized(), Middle) * angle + Middle * wrist.Length();
}

// The part along Middle is the length, and the rest is an angle in radians. A reach of 50 along
// and Pi / 2 across gives cos 0 and sin 1, so a wrist 50 away at right angles to Middle.
Vector3 FromReach(Vector3 reach) {
    float length = Dot(reach, Middle);
    Vector3 way = reach - Middle * length;
    return (Middle * std::cos(way.Length()) + way.Normalized() * std::sin(way.Length())) * length;
}

// The swivel of a key is counted from here. Since this direction turns along with the wrist,
// swivels of keys with different wrists can be mixed.
Vector3 UsualElbow(Vector3 wrist) { return ShortestTurn(Middle, wrist.Normalized()) * ElbowInMiddle; }

Vector3 HandTurnFor(const ArmKey& key, Vector3 palm, Vector3 fingers) {
    float twist = AngleAbout(Along, Palm, ShortestTurn(fingers, Along) * palm);
    // Limited before bend and wag are taken, so those two are measured against the twist that the
    // forearm really gets.
    twist = std::clamp(twist, -FarthestTwist, FarthestTwist);
    Vector3 pointing = Quaternion::AngleAxis(-twist, Along) * fingers;
    float bend = std::atan2(Dot(pointing, Palm), Dot(pointing, Along)) * RadiansToDegrees + key.bend;
    float wag = std::asin(std::clamp(Dot(pointing, Forward), -1.0f, 1.0f)) * RadiansToDegrees;
    return {std::clamp(bend, -FarthestBend, FarthestBend), std::clamp(wag, -FarthestWag, FarthestWag), twist};
}

// A depth of 1 is the surface of the ellipsoid. The negated SoftMin works as a soft maximum of
// depth and 1: a point at 0.5 is scaled by about 2 onto the surface, and one at 3 stays about
// where it is.
Vector3 PushedOut(Vector3 point, const Placement& centre, Vector3 radii) {
    Vector3 local = centre.Local(point);
    float depth = Vector3(local.x / radii.x, local.y / radii.y, local.z / radii.z).Length();
    return centre.Point(local * (-SoftMin(-depth, -1, 0.1f) / depth));
}

} // namespace

Arm::Arm(const Choreography& choreography, const Body& body, const Skeleton& skeleton, Vector3 shoulder, float scale,
         Side side)
    : _choreography(choreography), _skeleton(skeleton), _shoulder(shoulder), _scale(scale), _side(side) {
    // Solve reads the other fields, so they have to be set first. The body is needed only here,
    // while choreography and skeleton are kept by reference.
    _keys = choreography.arms[side].Converted(
        [&](const ArmKey& key, float beat) { return Solve(key, beat, body.At(beat)); });
}

Placement Arm::ShoulderIn(const Pose& pose) const {
    return {pose.Carried(OnSide(_shoulder, _side), Bone::Chest), pose.Of(Bone::Chest).turn};
}

Placement Arm::AnchorOf(const ArmKey& key, float beat, const Pose& pose) const {
    switch (key.anchor) {
    case ArmKey::Anchor::Shoulder: return ShoulderIn(pose);
    case ArmKey::Anchor::Level: return {ShoulderIn(pose).place, _choreography.FrameAt(beat).turn};
    case ArmKey::Anchor::Head: return pose.Of(Bone::Head);
    case ArmKey::Anchor::Hips: return pose.Of(Bone::Hips);
    case ArmKey::Anchor::Thigh: return pose.Of(Bone::Thigh, _side);
    case ArmKey::Anchor::Room: return {{}, _choreography.FrameAt(beat).turn};
    }
    return {};
}

// From the shoulder, as the chest sees it.
Vector3 Arm::WristOf(const ArmKey& key, float beat, const Pose& pose) const {
    Vector3 wrist = OnSide(key.wrist, _side);
    // A place in the room skips the anchor and is only divided by the scale: at 1.25, a height of
    // 150 becomes 120 in the pose.
    Vector3 inRoom = key.anchor == ArmKey::Anchor::Room ? wrist / _scale : AnchorOf(key, beat, pose).Point(wrist);
    return OnSide(ShoulderIn(pose).Local(inRoom), _side);
}

Arm::Key Arm::Solve(const ArmKey& key, float beat, const Pose& pose) const {
    Quaternion toChest = OnSide(pose.Of(Bone::Chest).turn.Inverse() * AnchorOf(key, beat, pose).turn, _side);
    Vector3 wrist = WristOf(key, beat, pose), elbow = toChest * key.elbow;
    // Palm and fingers are put as the solved forearm sees them, so Bend can apply them to whatever
    // forearm it gets later.
    Quaternion toForearm = ArmBones.Reach(wrist, elbow).lower.Inverse() * toChest;
    Vector3 fingers = key.fingers ? toForearm * key.fingers->Normalized() : Along;
    return {key, AngleAbout(wrist.Normalized(), UsualElbow(wrist), elbow),
            HandTurnFor(key, toForearm * key.palm, fingers)};
}

Vector3 Arm::WristAt(float beat, const Pose& pose) const {
    // The wrists of the keys are found anew for this beat and pose, so one on the head or a thigh
    // follows it even between keys.
    auto reachOf = [&](const Key& key) { return ToReach(WristOf(key, beat, pose)); };
    Vector3 wrist = FromReach(_keys.At(beat, reachOf));
    if (auto passage = _keys.PassageAt(beat); passage && !_keys[passage->key].isSweeping) {
        Vector3 from = WristOf(_keys[passage->key - 1], beat, pose), to = WristOf(_keys[passage->key], beat, pose);
        float apart = (1 - Dot(from.Normalized(), to.Normalized())) / 2, middle = std::sin(Pi * passage->progress);
        // Shortens the way like a bending elbow: at a right angle apart is 0.5, so half way an arm
        // of 35 or more keeps 1 - 0.3 * 0.5 = 0.85 of its length. The squared sine is 0 at both
        // keys, which leaves their own places untouched.
        wrist *= 1 - FoldOnLongWays * apart * middle * middle * SmoothStep(15, 35, wrist.Length());
    }
    return wrist + _choreography.SwingAt(beat, Swing::Part::Hand, _side);
}

Vector3 Arm::ClearOfBody(Vector3 wrist, const Pose& pose) const {
    Placement shoulder = ShoulderIn(pose);
    Placement head = {pose.Carried(Skeleton::HeadCentre, Bone::Head), {}};
    // The trunk comes second, so it has the last word where both push.
    Vector3 inRoom = PushedOut(shoulder.Point(OnSide(wrist, _side)), head, Vector3(1, 1, 1) * HeadRadius);
    return OnSide(shoulder.Local(PushedOut(inRoom, pose.Of(Bone::Spine), TrunkRadii)), _side);
}

void Arm::Set(Bone bone, const Quaternion& fromChest, Pose& pose) const {
    pose.Set(bone, _side, pose.Of(Bone::Chest).turn * OnSide(fromChest, _side));
}

void Arm::Bend(float beat, Pose& pose) const {
    Vector3 wrist = ClearOfBody(WristAt(beat, pose), pose);
    Vector3 shoulderSwing = _choreography.SwingAt(beat, Swing::Part::Shoulder, _side);

    // The collar bone rises with the arm. A bent arm makes up for that; a long one goes along.
    float shrug = SmoothStep(-15, 36, wrist.y) * 22 - 2 + _keys.At(beat, &Key::shrug) + shoulderSwing.x;
    Quaternion collar = Quaternion::FromEuler({0, -wrist.z * 0.25f - shoulderSwing.y, shrug});
    Vector3 collarBone = _shoulder - _skeleton.Place(Bone::Collar);
    // Takes off what the collar bone moved the shoulder, so a wrist up to 32 away stays in its
    // place. From 41 on nothing is taken off, and the whole arm moves along.
    Vector3 target = wrist - (collar * collarBone - collarBone) * SmoothStep(41, 32, wrist.Length());
    target = target.Normalized() * SoftMin(target.Length(), ArmBones.Length(), 1.5f);
    float swivel = _keys.At(beat, &Key::swivel) + shoulderSwing.z;
    Limb::Turns turns = ArmBones.Reach(target, Quaternion::AngleAxis(swivel, target) * UsualElbow(target));

    // The hand comes late, and trails behind its way.
    Vector3 handTurn =
        _keys.At(beat - HandLag / 2, &Key::handTurn) + _choreography.SwingAt(beat, Swing::Part::Wrist, _side);
    Quaternion forearm = turns.lower * Quaternion::AngleAxis(handTurn.z, Along);
    float trailing = Dot(WristAt(beat - HandLag, pose) - WristAt(beat, pose), forearm * Palm) * DragPerCentimetre;
    // Tanh leaves small drags nearly as they are and never passes 26 degrees: 10 centimetres ask
    // for 30 and get about 21.
    float bend = handTurn.x + FarthestDrag * std::tanh(trailing / FarthestDrag);
    Quaternion hand = forearm * Quaternion::AngleAxis(-bend, Forward) * Quaternion::AngleAxis(handTurn.y, Palm);

    Set(Bone::Collar, collar, pose);
    Set(Bone::Shoulder, ShortestTurn(Along, turns.upper * Along), pose);
    Set(Bone::Arm, turns.upper, pose);
    Set(Bone::Forearm, turns.lower, pose);
    Set(Bone::Wrist, forearm, pose);
    Set(Bone::Hand, hand, pose);
    CurlFingers(beat - HandLag, hand, pose);
}

void Arm::CurlFingers(float beat, const Quaternion& hand, Pose& pose) const {
    float spread = _keys.At(beat, [](const Key& key) { return key.hand.spread; });
    for (int finger = 0; finger < Skeleton::FingerCount; ++finger) {
        float curl = std::min(_keys.At(beat, [finger](const Key& key) { return key.hand.curls[finger]; }), 1.0f);
        bool isThumb = finger == 0;
        // A fist has no fan, as 1 - curl is 0 there. With a spread of 10 and half a curl, finger 1
        // gets 10 * 0.7 * 0.5 = 3.5 degrees and finger 2 gets -1.5.
        Quaternion fan = Quaternion::AngleAxis(spread * (isThumb ? 0.6f : 1.7f - finger) * (1 - curl), Palm);
        Quaternion atPalm = isThumb ? Quaternion::AngleAxis(62 * curl, Along) * Quaternion::AngleAxis(-22 * curl, Palm)
                                    : Quaternion::AngleAxis(-88 * curl, Forward);
        Quaternion inMiddle =
            isThumb ? Quaternion::AngleAxis(-65 * curl, Palm) : Quaternion::AngleAxis(-105 * curl, Forward);
        Set(Skeleton::FingerBone(finger, 0), hand * fan * atPalm, pose);
        Set(Skeleton::FingerBone(finger, 1), hand * fan * atPalm * inMiddle, pose);
    }
}
