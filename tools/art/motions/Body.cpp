/*
 * Builds the pose of trunk, head and legs for a beat. At reads the angles from tracks and swings,
 * those of chest and head a little late, adds nods from the bounce, places the hips as low as the
 * legs need, and lets the legs bend last, when the hips are in the pose.
 */
#include "tools/art/motions/Body.h"

#include <algorithm>

namespace {

// The hips lead, and what they carry comes a little later.
constexpr float ChestLag = 0.06f, HeadLag = 0.1f;
constexpr float ChestNod = 1.1f, HeadNod = 1.7f; // degrees for each centimetre of bounce
constexpr float SpottingSpan = 0.25f, FarthestSpotting = 32;
constexpr float KneeSoftness = 1.3f; // a knee that locks at once would click
constexpr float KneesInJump = 4;

} // namespace

Body::Body(const Choreography& choreography, const Skeleton& skeleton)
    : _choreography(choreography),
      _skeleton(skeleton),
      _legs{Leg(choreography, skeleton, Side::Left), Leg(choreography, skeleton, Side::Right)} {}

Vector3 Body::Angles(const Track<Vector3>& track, Swing::Part part, float beat) const {
    return track.At(beat) + _choreography.SwingAt(beat, part);
}

// Deepest on the beat: quick down there, floating in between.
float Body::Bounce(float beat) const {
    // The abs is needed since a negative base has no power of 2.8. A bounce of 5 gives 5 on the
    // beat, 1.9 a quarter later and 0 at the half.
    return _choreography.bounce.At(beat) * std::pow(std::abs(std::cos(Pi * beat)), 2.8f);
}

Placement Body::HipsAt(float beat, const Quaternion& turn) const {
    Vector3 rest = _skeleton.Place(Bone::Hips);
    Vector3 shift = _choreography.shift.At(beat) + _choreography.SwingAt(beat, Swing::Part::Shift);
    Placement hips = {_choreography.FrameAt(beat).Point(rest + shift), turn};
    float room = 0;
    for (Side side : BothSides) {
        Vector3 joint = hips.Point(_skeleton.Place(Bone::Thigh, side) - rest);
        float ofLeg = -_legs[side].Shortfall(beat, joint);
        // The leg that falls shorter counts. The left one starts the value, so BothSides has to
        // give it first.
        room = side == Side::Left ? ofLeg : SoftMin(room, ofLeg, KneeSoftness / 4);
    }
    hips.place.y += SoftMin(room, 0, KneeSoftness) - Bounce(beat) - _choreography.CrouchAt(beat);
    hips.place.y += _choreography.FlightAt(beat) - KneesInJump * _choreography.StretchAt(beat);
    return hips;
}

Pose Body::At(float beat) const {
    Vector3 hips = Angles(_choreography.hips, Swing::Part::Hips, beat);
    Vector3 chest = Angles(_choreography.chest, Swing::Part::Chest, beat - ChestLag);
    Vector3 head = Angles(_choreography.head, Swing::Part::Head, beat - HeadLag);
    float meanBounce = 0.4f * _choreography.bounce.At(beat);
    // Less the mean, the nod goes both ways: a steady bounce of 5 gives 3.3 degrees at its deepest
    // and -2.2 at its highest.
    chest.x += ChestNod * (Bounce(beat - ChestLag) - meanBounce);
    head.x += HeadNod * (Bounce(beat - ChestLag - HeadLag) - meanBounce);

    // In a turn the head leaves last and arrives first.
    const Track<float>& turn = _choreography.turn;
    // Is 0 in a steady turn, above it while speeding up and below it while slowing down, so the
    // head first lags and then leads.
    float speedingUp = turn.At(beat + SpottingSpan) + turn.At(beat - SpottingSpan) - 2 * turn.At(beat);
    head.y -= FarthestSpotting * std::tanh(speedingUp / FarthestSpotting);

    Quaternion facing = _choreography.FrameAt(beat).turn;
    Pose pose(_skeleton);
    pose.SetHips(HipsAt(beat, facing * Quaternion::FromEuler(hips)));
    pose.Set(Bone::Spine, Side::Left, facing * Quaternion::FromEuler(Lerp(hips, chest, 0.55f)));
    pose.Set(Bone::Chest, Side::Left, facing * Quaternion::FromEuler(chest));
    pose.Set(Bone::Neck, Side::Left, facing * Quaternion::FromEuler(Lerp(chest, head, 0.5f)));
    pose.Set(Bone::Head, Side::Left, facing * Quaternion::FromEuler(head));
    for (Side side : BothSides) _legs[side].Bend(beat, pose);
    return pose;
}
