/*
 * Moves the springs of a figure once a frame, in LateUpdate. One step, with the same matrices and
 * time, serves every bone; the arms follow, as they need the panels where the bones have just left
 * them. Add keeps the bones in an order in which parents come first, and the loop in LateUpdate
 * relies on it.
 */
#include "engine/figure/SpringManager.h"

#include "engine/core/Clock.h"
#include "engine/render/Matrices.h"
#include "engine/render/Quality.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(SpringManager, (_isActive, Key("swings")))

static constexpr bool WithInactive = true;

void SpringManager::Wake() {
    Base::Wake();
    AddAllBelow(GetObject());
    _arms = GetObject().GetComponentsInChildren<YieldingArm>(WithInactive);
}

void SpringManager::OnEnabled() {
    Base::OnEnabled();
    // What the springs remember is stale after a pause in which they weren't updated.
    Initialize();
}

void SpringManager::Add(const Ref<SpringBone>& bone) {
    if (!bone || std::ranges::find(_bones, bone) != _bones.end()) return;
    auto isBelow = [&](const Ref<SpringBone>& other) {
        return other && other->GetObject().IsChildOf(bone->GetObject());
    };
    // Put before the first bone that lies below it, or at the end. Into a list of B and C, a
    // parent of C goes between the two.
    _bones.insert(std::ranges::find_if(_bones, isBelow), bone);
    bone->_isPrepared = false;
}

void SpringManager::Remove(const Ref<SpringBone>& bone) { std::erase(_bones, bone); }

void SpringManager::AddAllBelow(const SceneObject& object) {
    std::vector<Ref<SpringBone>> bones = object.GetComponentsInChildren<SpringBone>(WithInactive);
    // New colliders may be among those that earlier bones name, so these are matched again. A bone
    // that comes up twice does no harm: its colliders are cleared first, and Add ignores one that
    // it has.
    if (object.GetComponentInChildren<SpringCollider>(WithInactive))
        bones.insert(bones.end(), _bones.begin(), _bones.end());
    std::erase_if(bones, [](const Ref<SpringBone>& bone) { return !bone; });
    if (bones.empty()) return;
    std::vector<Ref<SpringCollider>> colliders = GetObject().GetComponentsInChildren<SpringCollider>(WithInactive);
    for (const Ref<SpringBone>& bone : bones) {
        bone->ClearColliders();
        for (const Ref<SpringCollider>& collider : colliders)
            if (std::ranges::count(bone->ColliderNames(), collider->Name())) bone->AddCollider(collider);
        Add(bone);
    }
}

void SpringManager::Initialize() {
    for (const Ref<SpringBone>& bone : _bones)
        if (bone) bone->_isPrepared = bone->_isMoving = false;
    for (const Ref<YieldingArm>& arm : _arms)
        if (arm) arm->_isMoving = false;
}

// Hair swings when the figure walks or is turned, but not when it is put somewhere else or changes its size.
Matrix4 SpringManager::CarrySinceLastFrame(const Matrix4& toFigure) const {
    constexpr float FastestWalk = 8, FastestTurn = 1500, Exact = 0.001f; // metres and degrees a second
    // From the figure's space of the last frame into that of this one; a figure that stood still
    // gives the identity.
    Matrix4 carry = toFigure * _lastToWorld;
    float seconds = Clock::DeltaTime();
    // Both signs of a quaternion mean the same turn, hence the absolute value. The clamp keeps a
    // rounding error above 1 out of the arccosine.
    float turn = 2 * std::acos(Clamp01(std::abs(RotationOf(carry).w))) * RadiansToDegrees;
    // In a frame of 0.02 seconds, up to 0.16 metres and 30 degrees count as movement.
    bool isMoved = Translation(carry).Length() <= FastestWalk * seconds && turn <= FastestTurn * seconds;
    // The identity leaves the tips where they were relative to the figure, so a leap causes no
    // swing.
    return isMoved && std::abs(Determinant(carry) - 1) < Exact ? carry : Matrix4();
}

void SpringManager::MoveArms(float seconds) {
    _skirt.anchor = nullptr;
    _skirt.panels.clear();
    // Expects a list without null entries, which LateUpdate has seen to.
    for (const Ref<SpringBone>& bone : _bones) {
        if (!bone->_isSkirt || !bone->_anchor || !bone->IsActiveAndEnabled()) continue;
        if (!_skirt.anchor) _skirt.anchor = bone->_anchor;
        // The arms get panels of one anchor, that of the first active skirt bone; places in the
        // space of another couldn't be compared.
        if (_skirt.anchor == bone->_anchor) _skirt.panels.push_back(bone->_panel);
    }
    for (const Ref<YieldingArm>& arm : _arms)
        if (arm && arm->IsActiveAndEnabled()) arm->Move(_skirt, seconds);
}

void SpringManager::LateUpdate() {
    constexpr float LongestFrame = 0.1f;
    std::erase_if(_bones, [](const Ref<SpringBone>& bone) { return !bone; });
    const Matrix4& toWorld = GetTransform().LocalToWorld();
    if (!_bones.empty() && !_isPaused && Determinant(toWorld) != 0) {
        Matrix4 toFigure = toWorld.Inverse();
        // The time is capped, so that a long hitch costs no more than about 24 short steps a bone.
        SpringBone::Step step{.toFigure = toFigure,
                              .carry = CarrySinceLastFrame(toFigure),
                              .seconds = std::min(Clock::DeltaTime(), LongestFrame),
                              .swings = _isActive && Quality::HasSprings()};
        for (const Ref<SpringBone>& bone : _bones)
            if (bone->IsActiveAndEnabled()) bone->Move(step);
    }
    MoveArms(_isPaused ? 0 : Clock::DeltaTime()); // also a clip that stands still poses them anew
    // Comes after CarrySinceLastFrame has read the old one. It is stored while paused, too, or the
    // whole way since then would count as one frame's movement.
    _lastToWorld = toWorld;
}
