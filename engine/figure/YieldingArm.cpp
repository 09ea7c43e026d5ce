/*
 * Turns an arm about a level axis until the balls of its hand leave the skirt's panels. Each Move
 * first takes back the last turn, so that it measures the pose without it, then eases _angle
 * towards what is needed and turns the bone and _shoulder by it. Hand, axis and depths are
 * reckoned in the space of the skirt's anchor.
 */
#include "engine/figure/YieldingArm.h"

#include "engine/render/Matrices.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(YieldingArm, (_hand, Key("hand")), (_radius, Key("radius")), (_limit, Key("limit")),
         (_shoulder, Key("shoulder")))

static float DepthIn(const std::vector<SkirtPanel>& panels, Vector3 centre, float radius) {
    // A mean weighted by share: depths 0.04 and 0 with shares 0.75 and 0.25 give 0.03.
    float depth = 0, shares = 0;
    for (const SkirtPanel& panel : panels) {
        float share = panel.ShareOf(centre);
        if (share > 0) depth += share * panel.DepthOf(centre, radius);
        shares += share;
    }
    return shares > 0 ? depth / shares : 0;
}

void YieldingArm::Move(const Skirt& skirt, float seconds) {
    constexpr float Rising = 0.02f,
                    Sinking = 0.09f; // seconds: it is quick to get out, and doesn't tremble with the hem
    TurnBack();
    bool hasSkirt = skirt.anchor && !_hand.empty() && _hand.front() && GetObject().Parent();
    bool wasMoving = std::exchange(_isMoving, hasSkirt);
    if (!hasSkirt) return;
    Matrix4 toSkirt = skirt.anchor->WorldToLocal();
    Vector3 hand = toSkirt.Point(_hand.front()->Position()), axis = Unit(Cross(hand, Vector3(0, 1, 0)));
    float wanted = AngleOutOf(skirt, toSkirt.Point(GetTransform().Position()), axis);
    // The easing doesn't depend on the frame rate: 0.02 seconds of rising leave about 37% of the
    // gap. The first frame with a skirt takes the wanted angle at once.
    _angle = wasMoving ? Lerp(wanted, _angle, std::exp(-seconds / (wanted > _angle ? Rising : Sinking))) : wanted;
    if (!(_angle > 0.01f)) {
        _angle = 0;
        return;
    }
    Turn(GetTransform(), *skirt.anchor, axis);
    if (_shoulder && _shoulder->GetObject().Parent()) Turn(*_shoulder, *skirt.anchor, axis);
}

// A clip that has ended doesn't set the bones again.
void YieldingArm::TurnBack() {
    for (const Turned& turned : _turned)
        if (turned.bone && turned.bone->LocalRotation() == turned.after) turned.bone->SetLocalRotation(turned.before);
    _turned.clear();
}

void YieldingArm::Turn(Transform& bone, const Transform& anchor, Vector3 axis) {
    // Local rotations are given in the space of the bone's parent, so the axis has to go there
    // from the anchor's.
    Matrix4 toParent = bone.GetObject().Parent()->GetTransform().WorldToLocal() * anchor.LocalToWorld();
    Quaternion before = bone.LocalRotation();
    bone.SetLocalRotation(Quaternion::AngleAxis(_angle, Unit(toParent.Direction(axis))) * before);
    // The rotation is read back, so that TurnBack compares with what the bone really holds.
    _turned.push_back({&bone, before, bone.LocalRotation()});
}

float YieldingArm::AngleOutOf(const Skirt& skirt, Vector3 shoulder, Vector3 axis) const {
    constexpr int Steps = 4;
    Matrix4 toSkirt = skirt.anchor->WorldToLocal();
    float angle = 0;
    for (const Ref<Transform>& ball : _hand) {
        if (!ball) continue;
        Vector3 way = toSkirt.Point(ball->Position()) - shoulder;
        for (int step = 0; step < Steps; ++step) {
            float depth = DepthIn(skirt.panels, shoulder + Quaternion::AngleAxis(angle, axis) * way, _radius);
            if (!(depth > 0)) break;
            // Takes the arc as straight: 0.03 deep at a length of 0.5 adds 0.06 radians, about 3.4
            // degrees. The next ball starts from this angle, so it never shrinks.
            angle = std::min(angle + depth / way.Length() * RadiansToDegrees, _limit);
        }
    }
    return angle;
}
