/*
 * Works out where a foot is at a beat and bends the leg to it. The constructor fixes the keys on
 * the floor to spots in the room; FootAt blends the keys, lets Step lift the foot between two
 * spots, and raises the heel for pivots and jumps. Shortfall and Bend both start from FootAt, so
 * the height asked of the hips and the leg drawn under them agree. Bend reads the hip joint from
 * the pose, which must have its hips by then.
 */
#include "tools/art/motions/Leg.h"

#include "tools/art/motions/Limb.h"

#include <algorithm>

namespace {

constexpr Limb LegBones = {Skeleton::ThighLength, Skeleton::ShinLength, -Up, Forward};
constexpr float LongestReach = LegBones.Length() - 0.03f;
constexpr Vector3 HeelFromBall = {0, 0, -13};
constexpr float HeelInStep = 20, HeelInPivot = 22, HeelInJump = 45;
constexpr float HighestStep = 6.5f;
constexpr float LingeringOnFloor = 5; // the legs stretch by so much, and feet leave and land softly

// Only ever raises: a heel already above the least stays as it is. From 10 toward 22 by a half
// gives 16.
float RaisedTo(float heel, float least, float share) { return Lerp(heel, std::max(heel, least), share); }

} // namespace

Leg::Leg(const Choreography& choreography, const Skeleton& skeleton, Side side)
    : _choreography(choreography), _side(side), _ankleFromBall(skeleton.Place(Bone::Foot) - skeleton.Place(Bone::Toe)) {
    Key last{};
    _keys = choreography.feet[side].Converted([&](const FootKey& foot, float beat) {
        // A foot that stays put keeps the spot and turn of the key before, so the keys must be
        // converted in their order.
        if (foot.staysPut) {
            last.heel = foot.heel;
            last.kneeOut = foot.kneeOut;
            return last;
        }
        last = {foot, choreography.FrameAt(beat).Point(OnSide(foot.ball, side)), foot.ball.y > 0 ? 0.0f : 1.0f};
        return last;
    });
}

// A spot on the floor stays in the room while the body moves on; a foot in the air is carried
// along with the body.
Vector3 Leg::BallOf(const Key& key, float beat) const {
    return key.support > 0 ? key.spot : _choreography.FrameAt(beat).Point(OnSide(key.ball, _side));
}

float Leg::YawAt(float beat) const {
    return _choreography.turn.At(beat) + _keys.At(beat, &Key::turnOut) * (_side == Side::Left ? 1 : -1);
}

// In the middle of a step the foot goes round with the body, and so not through the other leg.
void Leg::Step(float beat, Vector3& ball, float& heel) const {
    auto passage = _keys.PassageAt(beat);
    if (!passage || _keys[passage->key].glides) return;
    const Key &from = _keys[passage->key - 1], &to = _keys[passage->key];
    float end = _keys.BeatOf(passage->key), done = SmoothStep(0, 1, passage->progress);
    Vector3 start = BallOf(from, passage->start), goal = BallOf(to, end);
    // The middle is 0 at both ends of the step and 1 halfway, so what it weighs fades out and the
    // foot leaves and lands exactly on its spots.
    float way = (goal - start).Length(), middle = 4 * done * (1 - done);
    if (way < 0.01f || from.support + to.support == 0) return;

    Vector3 withBody = Lerp(_choreography.FrameAt(passage->start).Local(start), //
                            _choreography.FrameAt(end).Local(goal), done);
    ball = Lerp(ball, _choreography.FrameAt(beat).Point(withBody), middle);
    // A way of 20 lifts the foot by 4.8 at most; from about 32 on the limit of 6.5 holds.
    ball.y += std::sin(Pi * passage->progress) * std::min(2 + way * 0.14f, HighestStep);
    heel += middle * HeelInStep * SmoothStep(0, 12, way);
}

Leg::Foot Leg::FootAt(float beat) const {
    Vector3 ball = _keys.At(beat, [&](const Key& key) { return BallOf(key, beat); });
    float heel = _keys.At(beat, &Key::heel), support = _keys.At(beat, &Key::support);
    Step(beat, ball, heel);
    // Degrees turned within 0.2 beats on either side. A flat foot with a swivel of 11 gets its
    // heel raised to 11; one at rest has a share of 0, and one far back on its heel keeps turning
    // on that.
    float swivel = std::abs(YawAt(beat + 0.2f) - YawAt(beat)) + std::abs(YawAt(beat) - YawAt(beat - 0.2f));
    heel =
        RaisedTo(heel, HeelInPivot * SmoothStep(-8, 30, swivel), SmoothStep(0, 10, swivel) * SmoothStep(-20, 0, heel));
    heel = RaisedTo(heel, HeelInJump, _choreography.StretchAt(beat));

    Quaternion heading = Quaternion::AngleAxis(YawAt(beat), Up);
    // A negative heel angle lifts the toes, so the foot then rolls over its heel instead of its
    // ball.
    Vector3 pivot = heel < 0 ? HeelFromBall : Vector3();
    Vector3 rolled = pivot + Quaternion::AngleAxis(heel, Outward) * (_ankleFromBall - pivot);
    return {ball + heading * rolled, heading, heel, ball.y, support};
}

float Leg::Shortfall(float beat, Vector3 hipJoint) const {
    Foot foot = FootAt(beat);
    Vector3 leg = hipJoint - foot.ankle;
    // The cap keeps the root real when the foot is farther aside than the leg can reach. With a
    // reach of 80 and 48 aside the hip may be 64 above the ankle; at 66 it is 2 too high.
    float aside = std::min(std::hypot(leg.x, leg.z), LongestReach * 0.95f);
    float shortfall = leg.y - std::sqrt(LongestReach * LongestReach - aside * aside);
    // A foot in the air must not pull the hips down, so it reports room to spare.
    return Lerp(-HighestStep, shortfall, foot.support);
}

void Leg::Bend(float beat, Pose& pose) const {
    Foot foot = FootAt(beat);
    float flight = _choreography.FlightAt(beat);
    // Swallows most of a low flight and little of a high one: 5 becomes 2.5, 45 becomes 40.5. The
    // legs stretch to make up the rest.
    flight *= flight / (flight + LingeringOnFloor);
    Vector3 target = foot.ankle + Up * flight - pose.JointOf(Bone::Thigh, _side);
    // On the floor the true distance counts, or the foot would leave its spot; in the air it is
    // eased to within reach.
    float length = Lerp(SoftMin(target.Length(), LongestReach, 2), target.Length(), foot.support);
    Quaternion kneeOut = OnSide(Quaternion::AngleAxis(_keys.At(beat, &Key::kneeOut), Up), _side);
    Limb::Turns turns = LegBones.Reach(target.Normalized() * length, Cross(target, foot.heading * kneeOut * Outward));

    // In the air the foot hangs on the shin; it can't do so before it is clear of the floor.
    float hanging = (1 - foot.support) * SmoothStep(2, 14, foot.height + flight);
    Quaternion raised = Quaternion::AngleAxis(foot.heel, Outward);
    Quaternion sole = Slerp(foot.heading * raised, turns.lower * raised, hanging);
    // Bends the toes back by as much as the heel is raised, which keeps them flat on the floor,
    // and lets go as the foot rises.
    float toesBent = std::max(foot.heel, 0.0f) * SmoothStep(10, 0, foot.height + flight);
    // From the thigh down, since Set takes each joint's place from its parent.
    pose.Set(Bone::Thigh, _side, turns.upper);
    pose.Set(Bone::Shin, _side, turns.lower);
    pose.Set(Bone::Foot, _side, sole);
    pose.Set(Bone::Toe, _side, sole * Quaternion::AngleAxis(-toesBent, Outward));
}
