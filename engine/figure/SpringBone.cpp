/*
 * Swings the tip of one bone in the figure's space and writes the result as the bone's local
 * rotation. Move takes the direction that the parent's pose asks for, lets Swing trail behind it,
 * holds that within the limit and then gives way to the body: a skirt by the angle of its panel,
 * other bones by the distance of their tip. The bones above must have moved already in the same
 * frame, since their matrices are read here. Place, velocity and wanted place carry over to the
 * next frame.
 */
#include "engine/figure/SpringBone.h"

#include "engine/render/Matrices.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(SpringBone, (_tip, Key("tip")), (_stiffness, Key("stiffness")), (_damping, Key("damping")),
         (_limit, Key("limit")), (_hang, Key("hang")), (_radius, Key("radius")), (_isSkirt, Key("skirt")),
         (_colliderNames, Key("colliderNames")))

namespace {

constexpr Vector3 Up{0, 1, 0};
// Stiffness and damping are meant for a step of this length: of the way that is left, and of the speed.
constexpr float UsualStep = 1 / 60.0f, UsualPull = 0.075f;

// The part of `v` at right angles to the axis, which must be of length 1.
Vector3 Across(Vector3 v, Vector3 axis) { return Unit(v - axis * Dot(v, axis)); }

Vector3 NearestOnLine(Vector3 place, Vector3 start, Vector3 way) {
    float squared = Dot(way, way);
    // A sphere has a line of no length, which would divide by zero here.
    return squared > 0 ? start + way * Clamp01(Dot(place - start, way) / squared) : start;
}

// Where an object lies at rest, from one above it.
Vector3 RestPlace(const SceneObject* object, const SceneObject* above) {
    Vector3 place;
    // Turns are left out of the sum, so the result holds only for bones that are unturned at rest.
    // In return it doesn't depend on how a clip has turned them.
    for (; object && object != above; object = object->Parent()) place += object->GetTransform().LocalPosition();
    return place;
}

Vector3 RestWay(const SceneObject& from, const SceneObject& to) {
    // Climbs to the nearest object that holds both, and takes the difference of their places below
    // it.
    const SceneObject* common = &from;
    while (common && !to.IsChildOf(*common)) common = common->Parent();
    return RestPlace(&to, common) - RestPlace(&from, common);
}

} // namespace

void SpringBone::Wake() {
    Base::Wake();
    // Taken before the first Move overwrites it; later it would include the swing.
    _rest = GetTransform().LocalRotation();
}

void SpringBone::AddCollider(Ref<SpringCollider> collider) {
    _colliders.push_back({std::move(collider)});
    // The new collider's clearance stays 0 until Prepare measures it.
    _isPrepared = false;
}

void SpringBone::Prepare() {
    SceneObject* anchor = GetObject().Parent();
    while (anchor->Parent() && anchor->GetComponent<SpringBone>()) anchor = anchor->Parent();
    _anchor = &anchor->GetTransform();
    Vector3 root = RestWay(*anchor, GetObject()), tip = root + _rest * _tip;
    _panel = SkirtPanel(root, tip, _radius);
    for (Collider& collider : _colliders) {
        if (!collider.shape) continue;
        Vector3 start = RestWay(*anchor, collider.shape->GetObject());
        Vector3 way = collider.shape->GetTransform().LocalRotation() * collider.shape->End();
        float distance = (tip - NearestOnLine(tip, start, way)).Length();
        // A collider that already reaches the tip at rest may not push it out of its pose: radii
        // of 0.1 and 0.02 ask for 0.12, but a distance of 0.08 at rest makes it 0.08.
        collider.clearance = std::min(collider.shape->Radius() + _radius, distance);
    }
    _isPrepared = true;
}

void SpringBone::Move(const Step& step) {
    if (!GetObject().Parent()) return;
    if (!_isPrepared || !_anchor) Prepare();
    Transform& transform = GetTransform();
    Matrix4 parent = step.toFigure * GetObject().Parent()->GetTransform().LocalToWorld();
    Vector3 root = parent.Point(transform.LocalPosition()), aim = parent.Direction(_rest * _tip);
    float length = aim.Length();
    // At a hang of 0 it follows the parent entirely, at 1 it ignores the parent's lean. With 0.5
    // and a parent that leans by 40 degrees, it aims for 20.
    Vector3 wanted = Unit(Lerp(aim, TurnBetween(parent.Direction(Up), Up) * aim, _hang)), direction = wanted;
    // After a reset the stored place is stale, so the first frame only puts the tip where it is
    // wanted.
    bool swings = step.swings && _isMoving;
    if (swings) {
        Swing(root + wanted * length, step);
        direction = Limit(Unit(_place - root), wanted);
    }

    if (_isSkirt) direction = RideOnLegs(direction, step.toFigure);
    // Colliders come after the limit, so that the limit can't press the tip back into the body.
    // Each one starts from the direction that the last one left, and the bone keeps its length.
    for (const Collider& collider : _colliders)
        if (collider.shape && !_isSkirt)
            direction = Unit(Avoid(root + direction * length, collider, step.toFigure) - root);

    Vector3 place = root + direction * length;
    if (!std::isfinite(Dot(place, place))) { // its file holds nonsense
        _isMoving = false;
        return;
    }
    // It loses the speed that took it where it can't be, and gets none from being pushed: that would fling it.
    Vector3 back = Unit(place - _place);
    // Only speed against the push is taken away: -2 along `back` becomes 0, while 1 stays 1.
    _velocity = swings ? _velocity - back * std::min(Dot(_velocity, back), 0.0f) : Vector3();
    _wanted = root + wanted * length;
    _place = place;
    _isMoving = step.swings;
    // The parent's turn is undone first, as the rotation is local. A direction equal to the one at
    // rest gives just `_rest`.
    transform.SetLocalRotation(TurnBetween(_rest * _tip, RotationOf(parent).Inverse() * direction) * _rest);
}

// In short steps, so that it swings alike at any frame rate.
void SpringBone::Swing(Vector3 wanted, const Step& step) {
    constexpr float LongestStep = UsualStep / 4, Stiffest = 20;
    // Brings last frame's state into the figure's present space. When the figure steps 0.02
    // forwards, the old place lies 0.02 further back, and so the tip trails.
    Vector3 wantedBefore = step.carry.Point(_wanted);
    _place = step.carry.Point(_place);
    _velocity = step.carry.Direction(_velocity);
    // A frame of 0.02 seconds takes 5 steps of 0.004, each with a share of 0.24. One without time
    // takes none, and would divide by zero below.
    int count = static_cast<int>(std::ceil(step.seconds / LongestStep));
    if (count == 0) return;
    float seconds = step.seconds / count, share = seconds / UsualStep;
    float pull = UsualPull * std::clamp(_stiffness, 0.0f, Stiffest) * share / UsualStep;
    // A power, so that the loss doesn't depend on the number of steps: at a damping of 0.22,
    // shares that add up to 1 keep 0.78 of the speed.
    float kept = std::pow(1 - Clamp01(_damping), share);
    for (int i = 0; i < count; ++i) {
        // The target glides from its old place to the new one during the steps. The speed changes
        // before the place does, which keeps such a spring steadier than the other order.
        _velocity = _velocity * kept + (Lerp(wantedBefore, wanted, static_cast<float>(i) / count) - _place) * pull;
        _place += _velocity * seconds;
    }
}

// Without it long hair whips and kinks.
Vector3 SpringBone::Limit(Vector3 direction, Vector3 wanted) const {
    float most = _limit * DegreesToRadians;
    // Cosines fall as angles grow, so this means within the limit. At 25 degrees, a direction 40
    // away comes back to 25 on the same side.
    if (Dot(direction, wanted) >= std::cos(most)) return direction;
    return wanted * std::cos(most) + Across(direction, wanted) * std::sin(most);
}

Vector3 SpringBone::Avoid(Vector3 tip, const Collider& collider, const Matrix4& toFigure) const {
    Matrix4 shape = toFigure * collider.shape->GetTransform().LocalToWorld();
    Vector3 nearest = NearestOnLine(tip, Translation(shape), shape.Direction(collider.shape->End()));
    float clearance = collider.clearance * LargestScale(shape);
    return (tip - nearest).Length() < clearance ? nearest + Unit(tip - nearest) * clearance : tip;
}

Vector3 SpringBone::RideOnLegs(Vector3 direction, const Matrix4& toFigure) {
    Matrix4 toAnchor = _anchor->WorldToLocal(), anchor = toFigure * _anchor->LocalToWorld();
    _panel.SetDirection(Unit(RotationOf(anchor).Inverse() * direction));
    // Lower than a panel can hang, so without a collider LiftTo changes nothing.
    float least = -Pi;
    for (const Collider& collider : _colliders) {
        if (!collider.shape) continue;
        Matrix4 leg = toAnchor * collider.shape->GetTransform().LocalToWorld();
        least = std::max(
            least, _panel.AngleOver(Translation(leg), leg.Point(collider.shape->End()), collider.shape->Radius()));
    }
    // Lifted once, to the highest that a leg asks for. The panel keeps this direction, and
    // SpringManager::MoveArms hands it to the arms.
    _panel.LiftTo(least);
    return Unit(anchor.Direction(_panel.Direction()));
}
