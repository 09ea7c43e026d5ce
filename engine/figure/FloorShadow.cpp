/*
 * Draws a soft spot below the body and below each foot. DrawSeeThrough rebuilds the geometry at
 * each call from where the bones are then, with AddSpot adding one fan of triangles for each. All
 * of it is in the object's own space, where the floor is at height 0.
 */
#include "engine/figure/FloorShadow.h"

#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(FloorShadow, (_body, Key("body")), (_feet, Key("feet")))

bool FloorShadow::IsSeenBy(const Camera& camera) const { return !camera.IsOrthographic() && Base::IsSeenBy(camera); }

// A box of fixed measures around the object; it doesn't follow the bones.
Bounds FloorShadow::WorldBounds() const { return GetTransform().LocalToWorld().Box({{}, {2, 0, 2}}); }

// Behind its figure, whose outline shall lie on it.
float FloorShadow::Distance(const Camera& camera) const { return Base::Distance(camera) + WorldBounds().size.x; }

// The bone's height is dropped and the spot lies just above the floor, so that the two don't
// flicker through each other. The middle has the full darkness and the rim none, which makes the
// soft edge.
void FloorShadow::AddSpot(Vector3 bone, float radius, float darkness) {
    constexpr uint32_t Sides = 12;
    constexpr float Lift = 0.008f;
    constexpr Color Shade{0.05f, 0.02f, 0.16f};
    Vector3 middle(bone.x, Lift, bone.z);
    auto first = static_cast<uint32_t>(_geometry.vertices.size());
    _geometry.vertices.push_back({middle, {}, Color32(Shade.WithAlpha(darkness))});
    for (uint32_t side = 0; side < Sides; ++side) {
        float angle = 2 * Pi * static_cast<float>(side) / Sides;
        Vector3 edge = middle + Vector3(std::cos(angle), 0, std::sin(angle)) * radius;
        _geometry.vertices.push_back({edge, {}, Color32(Shade.WithAlpha(0))});
        // The remainder closes the circle: side 11 joins the last rim vertex to the first.
        _geometry.indices.insert(_geometry.indices.end(), {first, first + 1 + side, first + 1 + (side + 1) % Sides});
    }
}

void FloorShadow::DrawSeeThrough(GraphicsDevice& device, const Camera&) {
    constexpr float BodyRadius = 0.62f, BodyDarkness = 0.55f, FootRadius = 0.24f, FootDarkness = 0.75f;
    constexpr float HighestFoot = 0.45f; // that still has a spot
    Matrix4 toLocal = GetTransform().WorldToLocal();
    _geometry.Clear();
    if (_body) AddSpot(toLocal.Point(_body->Position()), BodyRadius, BodyDarkness);
    for (const Ref<Transform>& foot : _feet) {
        if (!foot) continue;
        Vector3 place = toLocal.Point(foot->Position());
        // Fades as the foot rises: at 0.09 it is 0.75 * 0.8 = 0.6, and from 0.45 up nothing is
        // left. A foot below the floor gets no more than 0.75.
        AddSpot(place, FootRadius, FootDarkness * Clamp01(1 - place.y / HighestFoot));
    }
    _geometry.MarkChanged();
    // Without writing depth, overlapping spots darken each other instead of hiding one another.
    device.Draw(_geometry, 0, static_cast<uint32_t>(_geometry.indices.size()),
                {.transform = GetTransform().LocalToWorld(), .usesDepth = true, .writesDepth = false});
}
