/*
 * Computes the light that falls on a scenery and stores it in corner colours or in the light map.
 * Bake runs in a fixed order: corners and spots are lit first and the map is encoded, because the
 * Eye that finds the reflections reads both. The reflections are then added to the spots, which
 * are blurred and encoded again. One Lighter serves all points, with a single tracer of blockers
 * and a fresh turn of its ray pattern for each point.
 */
#include "tools/art/stages/Baker.h"

#include "tools/art/common/Shape.h"
#include "tools/art/stages/Eye.h"
#include "tools/art/stages/LightSheet.h"

namespace {

constexpr float Lift = 0.02f; // rays begin so far off their surface

// Points that cover a disc evenly; `turn` differs from spot to spot.
Vector2 OnDisc(int index, int count, float turn) {
    constexpr float GoldenAngle = 2.39996f;
    // The root gives each point the same area of the disc; without it they would crowd in the
    // middle. For 14 points the radii run from 0.19 to 0.98.
    float radius = std::sqrt((static_cast<float>(index) + 0.5f) / static_cast<float>(count));
    float angle = static_cast<float>(index) * GoldenAngle + turn;
    return Vector2{std::cos(angle), std::sin(angle)} * radius;
}

// Gathers sky and lamps at a point. Surfaces that are see-through, not of the lit finish, or in
// parts that come and go throw no shadow, since their shadow would be baked in for good.
class Lighter {
public:
    explicit Lighter(const Scenery& scenery)
        : _scenery(scenery), _blockers(scenery, [](const Surface& surface, const Part& part) {
              return part.IsAlwaysThere() && surface.finish == Finish::Lit && !surface.IsSeeThrough();
          }) {}

    Color LightAt(Vector3 position, Vector3 normal, bool isThin) {
        // Lifted off, or the surface would block its own rays.
        position += normal * Lift;
        // Must be set before Openness and Unshadowed, which both read it. A new turn for each
        // point breaks up the bands that one fixed pattern of few rays would draw.
        _turn = _luck.Next() * Pi;
        // A normal straight up takes the sky, one straight down the ground, a level one half of
        // each. Thin things are lit from both sides, so their normal does not count.
        Color light = isThin ? _scenery.sky : Lerp(_scenery.ground, _scenery.sky, (normal.y + 1) / 2);
        light = light * (isThin ? 1 : Openness(position, normal));
        for (const Lamp& lamp : _scenery.lamps)
            if (float share = Share(lamp, position, normal, isThin); share > 0)
                light = light + lamp.color * (share * Unshadowed(lamp, position));
        return light.WithAlpha(1);
    }

private:
    // Corners and cracks get less of the sky.
    float Openness(Vector3 position, Vector3 normal) const {
        constexpr int Rays = 14;
        constexpr float Reach = 1.1f, Darkest = 0.25f;
        // The second direction is slanted, so that it is not parallel to the normal of a level
        // floor or an upright wall, which would leave the frame undefined.
        Quaternion frame = Quaternion::LookRotation(normal, {0.6f, 0.64f, 0.48f});
        int open = 0;
        for (int i = 0; i < Rays; ++i) {
            Vector2 at = OnDisc(i, Rays, _turn);
            // Raising even points of the disc onto the half sphere favours directions near the
            // normal, just as a matt surface does.
            open += !_blockers.IsBlocked(position, frame * Vector3(at.x, at.y, std::sqrt(1 - Dot(at, at))), Reach);
        }
        // With 7 of 14 rays free this is 0.625.
        return Lerp(Darkest, 1.0f, static_cast<float>(open) / Rays);
    }

    // Light reaches a little around things, so that none is half black.
    static float Share(const Lamp& lamp, Vector3 position, Vector3 normal, bool isThin) {
        constexpr float Wrap = 0.3f, ThroughThin = 0.7f;
        Vector3 way = lamp.position - position;
        // Squared below: at half the reach a quarter is left, and at the full reach nothing.
        float near = 1 - way.Length() / lamp.reach;
        if (near <= 0) return 0;
        way = way.Normalized();
        // A surface edge-on to the lamp still gets 0.3 / 1.3 = 0.23.
        float share = near * near * (isThin ? ThroughThin : Clamp01((Dot(way, normal) + Wrap) / (1 + Wrap)));
        // A lamp without a direction shines all around.
        if (lamp.direction == Vector3()) return share;
        float degrees = std::acos(std::clamp(-Dot(way, lamp.direction), -1.0f, 1.0f)) * RadiansToDegrees;
        // Full up to a third of the cone, then falling: with a cone of 30 degrees, full within 10
        // and gone at 30.
        return share * SmoothStep(0, 1, (1 - degrees / lamp.cone) * 1.5f);
    }

    float Unshadowed(const Lamp& lamp, Vector3 position) const {
        constexpr int Rays = 4;
        // A lamp without a radius throws no shadows.
        if (lamp.radius <= 0) return 1;
        Quaternion frame = Quaternion::LookRotation(lamp.position - position, {0.6f, 0.64f, 0.48f});
        int open = 0;
        for (int i = 0; i < Rays; ++i) {
            Vector3 way = lamp.position + frame * Vector3(OnDisc(i, Rays, _turn) * lamp.radius) - position;
            // Stops a radius short, so that things close around the lamp do not darken it.
            open += !_blockers.IsBlocked(position, way.Normalized(), way.Length() - lamp.radius);
        }
        return static_cast<float>(open) / Rays;
    }

    const Scenery& _scenery;
    Tracer _blockers;
    // A fixed seed, so the same scenery bakes to the same light.
    Luck _luck{1};
    float _turn = 0;
};

void LightCorners(Surface& surface, Lighter& lighter) {
    constexpr float Inset = 0.04f; // a corner itself often lies within its neighbour
    Vector3 middle;
    for (const Corner& corner : surface.corners) middle += corner.position / static_cast<float>(surface.corners.size());
    for (Corner& corner : surface.corners) {
        // Only the place of the sample moves; the colour still goes to the corner. On a surface
        // that is not flat the middle may lie off it.
        Vector3 inward = surface.isFlat ? (middle - corner.position).Normalized() * Inset : Vector3();
        Color color = corner.color * lighter.LightAt(corner.position + inward, corner.normal, surface.isTwoSided);
        // Light beyond 1 is cut off here, while the map has room for more.
        corner.color = {Clamp01(color.r), Clamp01(color.g), Clamp01(color.b), color.a};
    }
}

// Drawn out towards the viewer like lights on a wet street, so that it is believed from other places, too. It is
// returned as the light that makes the surface's own colour show it.
Color Mirrored(const LightSheet::Spot& spot, const Eye& eye, float turn) {
    constexpr int Rays = 10;
    constexpr Vector2 Spread{0.025f, 0.11f};
    constexpr float Darkest = 0.12f;
    const Corner& at = spot.corner;
    // The viewer is kept at least 2 in front of the spot along z, even for spots nearer than that.
    Vector3 from = at.position - Vector3(Viewer.x, Viewer.y, std::min(Viewer.z, at.position.z - 2));
    // The view direction, reflected at the normal.
    Quaternion frame = Quaternion::LookRotation(from - at.normal * (2 * Dot(from, at.normal)));
    Color sum{0, 0, 0, 0};
    for (int i = 0; i < Rays; ++i) {
        Vector2 aside = OnDisc(i, Rays, turn) * Spread;
        Color seen = eye.See(at.position + at.normal * Lift, frame * Vector3(aside.x, aside.y, 1).Normalized());
        sum = sum + seen * std::max({seen.r, seen.g, seen.b}); // what is bright counts most
    }
    Color own = at.color * (spot.surface->paint ? spot.surface->paint->mean : Color());
    // Drawing multiplies by the own colour, so it is divided out beforehand. Darkest limits that
    // to about 8.3 times; alpha 0 leaves the alpha of the spot's light alone.
    Color through{1 / std::max(own.r, Darkest), 1 / std::max(own.g, Darkest), 1 / std::max(own.b, Darkest), 0};
    return sum * through * (spot.surface->gloss / Rays);
}

} // namespace

void Bake(Scenery& scenery) {
    Lighter lighter(scenery);
    for (Surface& surface : scenery.surfaces)
        if (surface.finish == Finish::Lit && surface.mapDensity <= 0) LightCorners(surface, lighter);

    LightSheet sheet(scenery);
    for (LightSheet::Spot& spot : sheet.Spots())
        if (spot.surface) spot.light = lighter.LightAt(spot.corner.position, spot.corner.normal, /*isThin=*/false);
    scenery.lightMap = sheet.Encode();

    Eye eye(scenery, Eye::Sees::WhatStays);
    Luck luck(2);
    // The Eye reads the map encoded above, not the spots, so reflections added here do not show up
    // in one another.
    for (LightSheet::Spot& spot : sheet.Spots())
        if (spot.surface && spot.surface->gloss > 0) spot.light = spot.light + Mirrored(spot, eye, luck.Next() * Pi);
    // Comes after the mirroring, to smooth the grain of its few rays as well.
    sheet.Blur();
    scenery.lightMap = sheet.Encode();
}
